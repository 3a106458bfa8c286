import type { PerformanceSchedule } from '@/core/api/records/performanceSchedule';
import { readFlag, readId, readNumber } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';

interface ProfileParams {
  /** Default: the signed-in member. */
  idUser?: Id;
  /** Shows the offer of a free trial when the screen opens. */
  shouldShowTrialModal?: boolean;
}

interface FollowParams {
  /** The member whose followers and followed members are shown. */
  idUser?: Id;
  /** True if `idUser` is the signed-in member. */
  isMine?: boolean;
  /** The tab that is selected at first: 0 for followers, 1 for following. */
  initialTab?: number;
  /** Called when the member goes back. */
  onRefresh?: () => unknown;
}

export interface ProfileRoutes {
  ProfileScreen: ProfileParams | undefined;
  ProfileFollowScreen: FollowParams;
  ProfileUpdateScreen: undefined;
  ProfileUpdateBasicScreen: undefined;
  ProfileUpdateAboutScreen: undefined;
  ProfileUpdatePasswordScreen: undefined;
  SettingScreen: undefined;
  ProfileForm: undefined;
  ProfileScreenNoTab: ProfileParams | undefined;
  FeedbackScreen: undefined;
  /** `initialValues` is the concert to edit. Without it, the form adds a new concert. */
  ScheduleForm: { initialValues?: PerformanceSchedule } | undefined;
  /** Lists who visited the signed-in member's profile. With `id_notif`, only the visits that this notification is about. */
  ProfileVisitScreen: { id_notif?: Id };
  /** `tabToShow` is 0 for general, 1 for learn and 2 for mission. */
  HomeStartupScreen: { tabToShow?: number } | undefined;
  StartUpProfileScreen: { idUser?: Id } | undefined;
  StartUpProfileForm: undefined;
}

const profile = { idUser: readId, shouldShowTrialModal: readFlag };

export const profileLinks: LinkParameters<ProfileRoutes> = {
  ProfileScreen: profile,
  ProfileFollowScreen: { idUser: readId, isMine: readFlag, initialTab: readNumber },
  ProfileUpdateScreen: {},
  ProfileUpdateBasicScreen: {},
  ProfileUpdateAboutScreen: {},
  ProfileUpdatePasswordScreen: {},
  SettingScreen: {},
  ProfileForm: {},
  ProfileScreenNoTab: profile,
  FeedbackScreen: {},
  ScheduleForm: {},
  ProfileVisitScreen: { id_notif: readId },
  HomeStartupScreen: { tabToShow: readNumber },
  StartUpProfileScreen: { idUser: readId },
  StartUpProfileForm: {},
};
