import { StyleSheet, View } from 'react-native';

import { GUN_METAL, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP4, WP5, WP6, WP70 } from '@/core/util/sizes';
import { AuthButton } from '@/ui/kit/AuthButton';
import { Container } from '@/ui/kit/Container';
import { _enhancedNavigation } from '@/ui/kit/enhancedNavigation';
import { Image } from '@/ui/kit/Image';
import type { EnhancedScreenProps } from '@/ui/kit/screenProps';
import { Text } from '@/ui/kit/Text';

/** Invites the member to begin a project. */
const Collaboration = ({ navigateTo, navigateBack }: EnhancedScreenProps) => (
  <Container
    scrollable
    title="Create Collaboration Project"
    onBack={navigateBack}
    scrollBackgroundColor={WHITE}
    outsideScrollContent={() => (
      <View style={styles.footer}>
        <AuthButton text="Let’s get Started" onPress={() => navigateTo('CollaborationForm')} />
      </View>
    )}
  >
    <View style={styles.content}>
      <Image source={require('@/assets/images/collaboration.png')} size={WP70} aspectRatio={77 / 47} />
      <Text centered weight={500} color={GUN_METAL}>
        Hi There!
      </Text>
      <Text centered size="mini" color={SHIP_GREY}>
        Welcome to our Collaboration Project! We’re excited to help you to find fellow artists to collaborate and create music
        together.
      </Text>
      <Text centered size="mini" color={SHIP_GREY}>
        So what are you waiting for? Click the button below to start your journey with us!
      </Text>
    </View>
  </Container>
);

export default _enhancedNavigation(Collaboration);

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: WP4, padding: WP6 },
  footer: { padding: WP5 },
});
