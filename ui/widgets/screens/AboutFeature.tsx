import { StyleSheet, View } from 'react-native';

import type { AboutFeatureContent } from '@/core/services/routes/widgetScreens';
import { GREY, NAVY_DARK, REDDISH, WHITE } from '@/core/util/colors';
import { WP3, WP4, WP6 } from '@/core/util/sizes';
import { BottomBar } from '@/ui/kit/buttons/BottomBar';
import { Button } from '@/ui/kit/buttons/Button';
import { Container } from '@/ui/kit/screen/Container';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { TitledPicture } from '../cards/TitledPicture';

interface Props {
  content: AboutFeatureContent;
  navigateTo: NavigateTo;
}

/** Explains a feature of the app, and has a button that opens this feature. */
export function AboutFeature({ content, navigateTo }: Props) {
  const { buttonTitle, header, image, imageRatio, paragraph = [], route, subtitle, title } = content;
  return (
    <Container
      scrollable
      noStatusBarPadding
      theme="light"
      scrollBackgroundColor={WHITE}
      outsideScrollContent={() => (
        <BottomBar>
          <Button
            centered
            marginless
            shadow="none"
            radius={6}
            backgroundColor={REDDISH}
            text={buttonTitle}
            textColor={WHITE}
            textSize="small"
            textWeight={600}
            onPress={() => navigateTo(route, undefined, 'popTo')}
          />
        </BottomBar>
      )}
    >
      <TitledPicture image={image} aspectRatio={imageRatio}>
        <Text centered role="heading" size="huge" weight={600} color={WHITE}>
          {title}
        </Text>
        <Text centered size="mini" color={WHITE}>
          {subtitle}
        </Text>
      </TitledPicture>
      <View style={styles.texts}>
        <Text role="heading" size="small" weight={600} color={NAVY_DARK} style={styles.paragraph}>
          {header}
        </Text>
        {paragraph.map((text, index) => (
          <Text key={index} size="mini" color={GREY} style={styles.paragraph}>
            {text}
          </Text>
        ))}
      </View>
    </Container>
  );
}

const styles = StyleSheet.create({
  texts: { paddingHorizontal: WP4, paddingTop: WP6 },
  paragraph: { marginBottom: WP3 },
});
