import type { PerformanceSchedule } from '@/core/api/records/performanceSchedule';
import { readFlag, readId, readNumber } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';
import type { RefreshProfile } from './refreshProfile';

interface ProfileParams {
  /** The signed-in member when it isn't given. */
  idUser?: Id;
  /** Opens with the offer of a free trial. */
  shouldShowTrialModal?: boolean;
}

interface FollowParams {
  /** Whose lists these are. */
  idUser?: Id;
  /** They are the viewer's own. */
  isMine?: boolean;
  /** 0 followers, 1 following. */
  initialTab?: number;
  /** Runs on the way back. */
  onRefresh?: () => unknown;
}

export interface ProfileRoutes {
  ProfileScreen: ProfileParams | undefined;
  ProfileFollowScreen: FollowParams;
  ProfileUpdateScreen: RefreshProfile | undefined;
  ProfileUpdateBasicScreen: RefreshProfile | undefined;
  ProfileUpdateAboutScreen: RefreshProfile | undefined;
  ProfileUpdatePasswordScreen: undefined;
  SettingScreen: undefined;
  ProfileForm: RefreshProfile | undefined;
  ProfileScreenNoTab: ProfileParams | undefined;
  FeedbackScreen: undefined;
  /** Adds a performance when it is given none. */
  ScheduleForm: ({ initialValues?: PerformanceSchedule } & RefreshProfile) | undefined;
  /** The visitors that one notification tells of. */
  ProfileVisitScreen: { id_notif?: Id };
  /** 0 general, 1 learn, 2 mission. */
  HomeStartupScreen: { tabToShow?: number } | undefined;
  StartUpProfileScreen: { idUser?: Id } | undefined;
  StartUpProfileForm: RefreshProfile | undefined;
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
