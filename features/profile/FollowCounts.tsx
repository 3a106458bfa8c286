import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import type { ProfileDetail } from '@/core/api/records/profileDetail';
import { GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  profile: ProfileDetail;
  isMine: boolean;
  navigateTo: NavigateTo;
  /**
   * Loads the profile again. Called when the viewer comes back from the lists of followers, because following somebody there
   * changes the numbers.
   */
  getProfile: () => unknown;
  /**
   * Also shows how many listeners the member has, in a row of three equally wide columns. Unlike the other two numbers, this one
   * can't be pressed.
   */
  withListeners?: boolean;
  style?: StyleProp<ViewStyle>;
}

const Count = ({ count, label }: { count: number; label: string }) => (
  // If the number is large, the label after it can wrap to a second line. So don't set `numberOfLines` here.
  <Text centered maxFontSizeMultiplier={1.3} size="mini" color={SHIP_GREY}>
    <Text size="mini" weight={500} color={GUN_METAL}>
      {count}
    </Text>
    {` ${label}`}
  </Text>
);

/**
 * Shows how many followers a member has, and how many other members this member follows. A tap on a number opens the list.
 */
export function FollowCounts({ profile, isMine, navigateTo, getProfile, withListeners = false, style }: Props) {
  const countStyle = withListeners && styles.third;
  const open = (initialTab: number) => () =>
    navigateTo(
      'ProfileFollowScreen',
      { isMine, idUser: profile.id_user, initialTab, onRefresh: () => void getProfile() },
      'push',
    );
  return (
    <View style={[styles.counts, style]}>
      <Touchable onPress={open(0)} style={countStyle}>
        <Count count={profile.total_followers} label="Followers" />
      </Touchable>
      <Touchable onPress={open(1)} style={countStyle}>
        <Count count={profile.total_following} label="Following" />
      </Touchable>
      {withListeners && (
        <View style={countStyle}>
          <Count count={profile.total_listener} label="Listeners" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  counts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: WP4 },
  third: { flex: 1 },
});
