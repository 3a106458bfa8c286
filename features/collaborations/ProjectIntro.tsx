import { StyleSheet, View } from 'react-native';

import { GUN_METAL, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP4, WP6 } from '@/core/util/sizes';
import { BottomBar } from '@/ui/kit/buttons/BottomBar';
import { Button } from '@/ui/kit/buttons/Button';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  pictureWidth: number;
  invitation: string;
  action: string;
  /** Uses the colours of the older forms, and shows the button directly below the text. */
  isLegacy?: boolean;
  onStart: () => void;
  onBack: () => void;
}

/** Invites the member to create a project. */
export const ProjectIntro = ({ pictureWidth, invitation, action, isLegacy = false, onStart, onBack }: Props) => (
  <Container
    scrollable
    title="Create Collaboration Project"
    onBack={onBack}
    scrollBackgroundColor={WHITE}
    hasBottomNavbar={isLegacy}
    outsideScrollContent={() =>
      isLegacy ? null : (
        <BottomBar isForm>
          <MainButton text={action} onPress={onStart} />
        </BottomBar>
      )
    }
  >
    <View style={styles.content}>
      <Image source={require('@/assets/images/collaboration.png')} size={pictureWidth} aspectRatio={77 / 47} />
      <Text centered weight={500} color={GUN_METAL}>
        Hi There!
      </Text>
      <Text centered size="mini" color={SHIP_GREY}>
        Welcome to our Collaboration Project! We’re excited to help you to find fellow artists to collaborate and create music
        together.
      </Text>
      <Text centered size="mini" color={SHIP_GREY}>
        {invitation}
      </Text>
      {isLegacy && (
        <Button velumo rounded centered text={action} textSize="mini" textWeight={500} shadow="none" onPress={onStart} />
      )}
    </View>
  </Container>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: WP4, padding: WP6 },
});
