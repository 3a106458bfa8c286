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
  /** Loads the profile again. Called after the member has left the list of followers, which may have changed the counts. */
  getProfile: () => unknown;
  /** Also shows the number of listeners, which can't be pressed. */
  withListeners?: boolean;
  style?: StyleProp<ViewStyle>;
  countStyle?: StyleProp<ViewStyle>;
}

const Count = ({ count, of }: { count: number; of: string }) => (
  // No `numberOfLines`: with a large number, the word after it may wrap to a second line.
  <Text centered maxFontSizeMultiplier={1.3} size="mini" color={SHIP_GREY}>
    <Text size="mini" weight={500} color={GUN_METAL}>
      {count}
    </Text>
    {` ${of}`}
  </Text>
);

/** Shows how many followers a member has, and how many members they follow. A tap opens the list. */
export function FollowCounts({ profile, isMine, navigateTo, getProfile, withListeners = false, style, countStyle }: Props) {
  const open = (initialTab: number) => () =>
    navigateTo(
      'ProfileFollowScreen',
      { isMine, idUser: profile.id_user, initialTab, onRefresh: () => void getProfile() },
      'push',
    );
  return (
    <View style={[styles.counts, style]}>
      <Touchable onPress={open(0)} style={countStyle}>
        <Count count={profile.total_followers} of="Followers" />
      </Touchable>
      <Touchable onPress={open(1)} style={countStyle}>
        <Count count={profile.total_following} of="Following" />
      </Touchable>
      {withListeners && (
        <View style={countStyle}>
          <Count count={profile.total_listener} of="Listeners" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ counts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: WP4 } });
