import { StyleSheet, View } from 'react-native';

import { Picture } from '@/core/platform/picture';
import { TOMATO, WHITE } from '@/core/util/colors';
import { WP100, WP40, WP5 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/Button';
import type { NavigateTo } from '@/ui/kit/screenProps';
import { Text } from '@/ui/kit/Text';

/** Leads from the topic of collaborations to the projects. */
export const FeedCollaborationBanner = ({ navigateTo }: { navigateTo: NavigateTo }) => (
  <View style={styles.banner}>
    <Picture source={require('@/assets/images/bannerCollaboration.png')} style={StyleSheet.absoluteFill} />
    <Text size="mini" weight={500} color={WHITE} style={styles.text}>
      Looking for someone to collaborate with? Find them here!
    </Text>
    <Button
      text="Create Collaboration Project!"
      textSize="xmini"
      textWeight={500}
      textColor={WHITE}
      backgroundColor={TOMATO}
      radius={4}
      shadow="none"
      marginless
      compact="center"
      style={styles.button}
      onPress={() => navigateTo('Collaboration')}
    />
  </View>
);

const styles = StyleSheet.create({
  banner: { width: WP100, aspectRatio: 32 / 13, padding: WP5, justifyContent: 'space-between' },
  text: { width: WP40 },
  button: { alignSelf: 'flex-start' },
});
