import { createProfileScreen } from '../createProfileScreen';
import { StartupProfileHeader } from './StartupProfileHeader';

export default createProfileScreen({
  ownTitle: 'Profile',
  Header: StartupProfileHeader,
  tabs: [{ title: 'PERSONAL' }, { title: 'STARTUP' }, { title: 'TEAM' }, { title: 'ACTIVITY' }],
  form: 'StartUpProfileForm',
  settingsImage: require('@/assets/icons/moreOption.png'),
  hasContent: false,
});
