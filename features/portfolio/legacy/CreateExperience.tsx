import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP3, WP45, WP5 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { MessageBar } from '@/ui/kit/screen/MessageBar';
import { Text } from '@/ui/kit/texts/Text';
import { ExperienceSteps } from '@/ui/widgets/wizardSteps';

const KINDS: readonly {
  form: 'CreateExperienceMusic' | 'CreateExperiencePerformance';
  picture: PictureSource;
  title: string;
  text: string;
}[] = [
  {
    form: 'CreateExperienceMusic',
    picture: require('@/assets/images/ex_music.png'),
    title: 'Music Experience',
    text: 'You are able to keep track your career journey in music industry!',
  },
  {
    form: 'CreateExperiencePerformance',
    picture: require('@/assets/images/ex_performace.png'),
    title: 'Performance Journey',
    text: 'You are able to keep track and show your performance journey!',
  },
];

/** Lets the member choose which kind of experience to add. */
class CreateExperience extends Component<MemberOnlyScreenProps> {
  render() {
    const { navigateTo, navigateBack } = this.props;
    return (
      <Container
        scrollable
        title="Add Experience"
        onBack={navigateBack}
        outsideScrollContentTop={() => (
          <>
            <MessageBar />
            <ExperienceSteps index={1} />
          </>
        )}
        scrollContentContainerStyle={styles.page}
      >
        <View>
          <Text centered weight={500} color={GUN_METAL}>
            Which one do you need?
          </Text>
          <Text centered size="mini" color={SHIP_GREY}>
            Tap the one you choose!
          </Text>
        </View>
        {KINDS.map(({ form, picture, title, text }, index) => (
          <View key={form} style={styles.kind}>
            {index > 0 && (
              <Text centered size="mini" color={SHIP_GREY}>
                or
              </Text>
            )}
            <Touchable isLarge opacity={0.8} accessibilityLabel={title} onPress={() => navigateTo(form)}>
              <Image source={picture} size={WP45} fit="contain" />
            </Touchable>
            <Text centered size="mini" weight={500} color={GUN_METAL}>
              {title}
            </Text>
            <Text centered size="xmini" color={SHIP_GREY}>
              {text}
            </Text>
          </View>
        ))}
      </Container>
    );
  }
}

export default memberOnlyScreen(CreateExperience);

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: WP3, padding: WP5 },
  kind: { alignItems: 'center', gap: WP1 },
});
