import { StyleSheet, View } from 'react-native';

import { GUN_METAL, PALE_BLUE_TWO, SHIP_GREY_CALM } from '@/core/util/colors';
import { HP1, HP6, WP1, WP100, WP3, WP40, WP5 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

import { FollowCounts } from '../FollowCounts';
import { ProfileAvatar } from '../ProfileAvatar';
import type { ProfileHeaderProps } from '../ProfileHeader';

const HEIGHT = 180;

/** The top part of a founder's profile. It is the same for free and paying members. */
export const StartupProfileHeader = ({ profile, isMine, navigateTo, getProfile }: ProfileHeaderProps) => (
  <View>
    <Image
      source={require('@/assets/images/bgConnect.png')}
      size={WP100}
      aspectRatio={WP100 / HEIGHT}
      style={styles.background}
    />
    <View style={styles.card}>
      <ProfileAvatar
        isProfile
        profile={profile}
        navigateTo={navigateTo}
        size="ultraMassive"
        verifiedStatus={profile.verified_status}
        style={styles.avatar}
      />
      <Text centered role="heading" weight={600} color={GUN_METAL}>
        {profile.full_name}
      </Text>
      <Text centered size="mini" weight={400} color={SHIP_GREY_CALM}>
        Belum melengkapi Profile
      </Text>
      <FollowCounts {...{ profile, isMine, navigateTo, getProfile }} style={styles.counts} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  background: { position: 'absolute', top: 0 },
  card: {
    alignItems: 'center',
    gap: WP1,
    marginHorizontal: WP5,
    paddingTop: HP6,
    paddingBottom: WP3,
    borderBottomWidth: 1,
    borderBottomColor: PALE_BLUE_TWO,
  },
  // On small phones, a margin of only `HP1` would let the name overlap the lower edge of the background picture.
  avatar: { marginBottom: Math.max(HP1, HEIGHT - HP6 - WP40) },
  counts: { paddingTop: WP1 },
});
