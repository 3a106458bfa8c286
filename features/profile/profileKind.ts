import type { ComponentType } from 'react';

import type { PictureSource } from '@/core/platform/picture';
import type { Tab } from '@/ui/kit/tabs/CustomTabBar';

import type { ProfileHeaderProps } from './ProfileHeader';

/** The differences between the kinds of profiles. */
export interface ProfileKind {
  /** The screen's title on the viewer's own profile. */
  ownTitle: string;
  Header: ComponentType<ProfileHeaderProps>;
  tabs: readonly Tab[];
  form: 'ProfileForm' | 'StartUpProfileForm';
  /** The background colour of "Edit Profile", "Message" and "Contact". By default, these buttons only have a border. */
  buttonColor?: string;
  /** The image on the button that opens the settings. By default, this button shows a cog icon. */
  settingsImage?: PictureSource;
  /**
   * True if the tabs show works, posts, concerts and songs. If false, the tabs are empty, and posts, concerts and the
   * subscription package aren't requested.
   */
  hasContent: boolean;
}
