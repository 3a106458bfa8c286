import { PALE_GREY } from '@/core/util/colors';

import { createProfileScreen } from '../createProfileScreen';

import { StartupProfileHeader } from './StartupProfileHeader';

export default createProfileScreen({
  ownTitle: 'Profile',
  Header: StartupProfileHeader,
  tabs: [{ title: 'PERSONAL' }, { title: 'STARTUP' }, { title: 'TEAM' }, { title: 'ACTIVITY' }],
  form: 'StartUpProfileForm',
  buttonColor: PALE_GREY,
  settingsImage: require('@/assets/icons/moreOption.png'),
  hasContent: false,
});
