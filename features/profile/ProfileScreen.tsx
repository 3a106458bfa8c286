import { createProfileScreen } from './createProfileScreen';
import { ProfileHeader } from './ProfileHeader';

export default createProfileScreen({
  ownTitle: 'Your Profile',
  Header: ProfileHeader,
  tabs: [
    { title: 'OVERVIEW' },
    { title: 'POSTINGAN' },
    { title: 'SCHEDULE', image: require('@/assets/icons/badgePremium.png') },
    { title: 'RECENTLY PLAYED' },
  ],
  form: 'ProfileForm',
  hasContent: true,
});
