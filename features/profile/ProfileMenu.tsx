import type { ProfileDetail } from '@/core/api/records/profileDetail';
import type { UserRecord } from '@/core/api/records/userRecord';
import { openMembership } from '@/core/services/openMembership';
import { ORANGE_BRIGHT } from '@/core/util/colors';
import { HeaderIcon } from '@/ui/kit/headers/HeaderIcon';
import { MenuOptions } from '@/ui/kit/menus/MenuOptions';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { useIsFollowed } from './useIsFollowed';

interface Props {
  profile: ProfileDetail;
  userData: UserRecord;
  navigateTo: NavigateTo;
  onFollow: (isFollowed: boolean) => void;
}

/** The menu on another member's profile. */
export function ProfileMenu({ profile, userData, navigateTo, onFollow }: Props) {
  const isFollowed = useIsFollowed(profile);
  const isFree = userData.account_type === 'user';
  const id = profile.id_user;
  return (
    <MenuOptions
      triggerComponent={(open) => <HeaderIcon name="dots-three-horizontal" accessibilityLabel="Opsi lainnya" onPress={open} />}
      options={[
        {
          title: isFree ? 'Upgrade Premium' : 'Premium User',
          titleColor: ORANGE_BRIGHT,
          titleWeight: 500,
          image: require('@/assets/icons/badgePremium.png'),
          isPremiumMenu: true,
          onPress: isFree ? () => openMembership(navigateTo, 'profile') : undefined,
        },
        {
          title: isFollowed ? 'Unfollow This Artist' : 'Follow This Artist',
          iconName: isFollowed ? 'account-minus' : 'account-plus',
          onPress: () => onFollow(!isFollowed),
        },
        {
          title: 'Share',
          iconName: 'share-variant',
          onPress: () => navigateTo('ShareScreen', { id, id_artist: id, type: 'profile', title: 'Bagikan Profile' }),
        },
        { title: 'Feedback & Report', iconName: 'message-text', onPress: () => navigateTo('FeedbackScreen') },
      ]}
    />
  );
}
