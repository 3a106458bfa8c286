/*
 * Shows a feature's picture with its title and subtitle on top, then a header and paragraphs, and
 * a bar with one button. All texts, the picture and the button's target come from `content`; the
 * component keeps no state. The bar is handed to `Container` apart from the scrolled children, and
 * the safe area insets are read around the whole screen because the bar needs the bottom one.
 */
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import type { AboutFeatureContent } from '@/core/services/routes/widgetRoutes';
import { GREY, NAVY_DARK, REDDISH, WHITE } from '@/core/util/colors';
import { WP10, WP100, WP3, WP4, WP6 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/Button';
import { Container } from '@/ui/kit/Container';
import { Image } from '@/ui/kit/Image';
import { LinearGradient } from '@/ui/kit/LinearGradient';
import type { NavigateTo } from '@/ui/kit/screenProps';
import { LINEAR_TYPE, SHADOW_STYLE } from '@/ui/kit/sharedStyles';
import { Text } from '@/ui/kit/Text';

/** Makes the titles readable on any picture. */
const SHADE = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, .5)', 'rgba(0, 0, 0, .7)'];

interface Props {
  content: AboutFeatureContent;
  navigateTo: NavigateTo;
}

/** What a feature is for, and a button that leads there. */
export function AboutFeature({ content, navigateTo }: Props) {
  // The default covers only an undefined `paragraph`, which then renders no paragraphs below the
  // header. The texts are keyed by index, so two equal paragraphs don't clash.
  const { buttonTitle, header, image, imageRatio, paragraph = [], route, subtitle, title } = content;
  // The consumer gets null if there is no provider above it, hence the fallback to 0. With a
  // bottom inset of 34, the bar's bottom padding is WP3 + 34, which keeps the button above the
  // system's home indicator.
  return (
    <SafeAreaInsetsContext.Consumer>
      {(insets) => (
        <Container
          scrollable
          noStatusBarPadding
          theme="light"
          scrollBackgroundColor={WHITE}
          outsideScrollContent={() => (
            <View style={[styles.bar, { paddingBottom: WP3 + (insets?.bottom ?? 0) }]}>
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
                onPress={() => navigateTo(route)}
              />
            </View>
          )}
        >
          <View>
            <Image source={image} size={WP100} aspectRatio={imageRatio} />
            <LinearGradient colors={SHADE} {...LINEAR_TYPE.vertical} radius={0} style={styles.titles}>
              <Text centered role="heading" size="huge" weight={600} color={WHITE}>
                {title}
              </Text>
              <Text centered size="mini" color={WHITE}>
                {subtitle}
              </Text>
            </LinearGradient>
          </View>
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
      )}
    </SafeAreaInsetsContext.Consumer>
  );
}

/**
 * `titles` is pinned to the lower edge of the picture, and its larger top padding gives the
 * gradient room to fade in above the title. The bar's bottom padding is missing here because it
 * depends on the insets and is set during rendering.
 */
const styles = StyleSheet.create({
  titles: { position: 'absolute', right: 0, bottom: 0, left: 0, padding: WP4, paddingTop: WP10 },
  texts: { paddingHorizontal: WP4, paddingTop: WP6 },
  paragraph: { marginBottom: WP3 },
  bar: { backgroundColor: WHITE, paddingHorizontal: WP4, paddingTop: WP3, ...SHADOW_STYLE.shadowBold },
});
