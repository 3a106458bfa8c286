import type { ComponentType } from 'react';

import type { AuthRoute, SharedRoute } from '@/core/services/routeParams';

/** Imports the file whose default export is the screen. */
export type LoadScreen = () => Promise<{ default: ComponentType }>;

export interface Route {
  load: LoadScreen;
}

interface SharedRouteRow extends Route {
  /** Whether the tab bar is visible while this screen is focused. */
  tabBar: boolean;
}

/** The screens that every tab can open. Each must be the default export of its file. */
export const sharedRoutes = {
  // widgets
  ImagePreviewScreen: { load: () => import('../ui/widgets/screens/ImagePreviewScreen'), tabBar: false },
  ImagePreviewScreenNoTab: { load: () => import('../ui/widgets/screens/ImagePreviewScreen'), tabBar: false },
  BrowserScreen: { load: () => import('../ui/widgets/screens/BrowserScreenNoTab'), tabBar: true },
  FinishScreen: { load: () => import('../ui/widgets/screens/FinishScreen'), tabBar: false },
  BrowserScreenNoTab: { load: () => import('../ui/widgets/screens/BrowserScreenNoTab'), tabBar: false },
  AboutFeatureScreen: { load: () => import('../ui/widgets/screens/AboutFeatureScreen'), tabBar: false },
  YoutubePreviewScreen: { load: () => import('../ui/widgets/screens/YoutubePreviewScreen'), tabBar: false },
  NewsDetailScreen: { load: () => import('../ui/widgets/screens/NewsDetailScreen'), tabBar: false },

  // auth
  RegisterGenreInterestScreen: { load: () => import('../features/auth/legacy/RegisterGenreInterestScreen'), tabBar: true },

  // timeline
  FeedPostScreen: { load: () => import('../features/timeline/FeedPostScreen'), tabBar: false },
  FeedPostTopic: { load: () => import('../features/timeline/FeedPostTopic'), tabBar: false },
  FeedDetailScreen: { load: () => import('../features/timeline/FeedDetailScreen'), tabBar: false },
  LikesScreen: { load: () => import('../features/timeline/LikesScreen'), tabBar: true },
  ShareScreen: { load: () => import('../features/timeline/ShareScreen'), tabBar: false },
  TimelineScreen: { load: () => import('../features/timeline/TimelineScreen'), tabBar: true },

  // profile
  ProfileScreen: { load: () => import('../features/profile/ProfileScreen'), tabBar: true },
  ProfileFollowScreen: { load: () => import('../features/profile/ProfileFollowScreen'), tabBar: true },
  ProfileUpdateScreen: { load: () => import('../features/profile/legacy/ProfileUpdateScreen'), tabBar: false },
  ProfileUpdateBasicScreen: { load: () => import('../features/profile/legacy/ProfileUpdateBasicScreen'), tabBar: true },
  ProfileUpdateAboutScreen: { load: () => import('../features/profile/legacy/ProfileUpdateAboutScreen'), tabBar: true },
  ProfileUpdatePasswordScreen: { load: () => import('../features/profile/ProfileUpdatePasswordScreen'), tabBar: false },
  SettingScreen: { load: () => import('../features/profile/SettingScreen'), tabBar: false },
  ProfileForm: { load: () => import('../features/profile/ProfileForm'), tabBar: false },
  ProfileScreenNoTab: { load: () => import('../features/profile/ProfileScreen'), tabBar: false },
  FeedbackScreen: { load: () => import('../features/profile/FeedbackScreen'), tabBar: false },
  ScheduleForm: { load: () => import('../features/profile/ScheduleForm'), tabBar: false },
  ProfileVisitScreen: { load: () => import('../features/profile/ProfileVisitScreen'), tabBar: false },
  HomeStartupScreen: { load: () => import('../features/profile/startup/HomeStartupScreen'), tabBar: false },
  StartUpProfileScreen: { load: () => import('../features/profile/startup/StartUpProfileScreen'), tabBar: false },
  StartUpProfileForm: { load: () => import('../features/profile/startup/StartUpProfileForm'), tabBar: false },

  // portfolio
  ProfileAddSongScreen: { load: () => import('../features/portfolio/legacy/ProfileAddSongScreen'), tabBar: true },
  SongLinkForm: { load: () => import('../features/portfolio/legacy/SongLinkForm'), tabBar: true },
  ProfileAddVideoScreen: { load: () => import('../features/portfolio/ProfileAddVideoScreen'), tabBar: false },
  ProfileAddArtScreen: { load: () => import('../features/portfolio/ProfileAddArtScreen'), tabBar: false },
  ProfileShowArtScreen: { load: () => import('../features/portfolio/legacy/ProfileShowArtScreen'), tabBar: true },
  CreateExperience: { load: () => import('../features/portfolio/legacy/CreateExperience'), tabBar: false },
  CreateExperienceMusic: { load: () => import('../features/portfolio/legacy/CreateExperienceMusic'), tabBar: false },
  CreateExperiencePerformance: { load: () => import('../features/portfolio/CreateExperiencePerformance'), tabBar: false },
  CreateExperienceFinish: { load: () => import('../features/portfolio/legacy/CreateExperienceFinish'), tabBar: false },
  ListExperienceScreen: { load: () => import('../features/portfolio/legacy/ListExperienceScreen'), tabBar: true },
  EditExperienceMusic: { load: () => import('../features/portfolio/legacy/EditExperienceMusic'), tabBar: false },
  EditExperiencePerformance: { load: () => import('../features/portfolio/legacy/EditExperiencePerformance'), tabBar: false },
  Song: { load: () => import('../features/portfolio/legacy/Song'), tabBar: false },
  SongFileForm: { load: () => import('../features/portfolio/SongFileForm'), tabBar: false },
  WorkListScreen: { load: () => import('../features/portfolio/legacy/WorkListScreen'), tabBar: true },
  ProfileShowArtScreenNoTab: { load: () => import('../features/portfolio/legacy/ProfileShowArtScreen'), tabBar: false },
  DetailExperienceScreen: { load: () => import('../features/portfolio/DetailExperienceScreen'), tabBar: false },
  GalleryScreen: { load: () => import('../features/portfolio/GalleryScreen'), tabBar: false },
  ArtworkGridScreen: { load: () => import('../features/portfolio/ArtworkGridScreen'), tabBar: false },

  // explore
  FriendSuggestionScreen: { load: () => import('../features/explore/people/FriendSuggestionScreen'), tabBar: false },
  VelumoBlogScreen: { load: () => import('../features/explore/news/VelumoBlogScreen'), tabBar: false },
  ArtistSpotlightScreen: { load: () => import('../features/explore/spotlight/ArtistSpotlightScreen'), tabBar: false },
  NewArtistListScreen: { load: () => import('../features/explore/spotlight/SpotlightListScreen'), tabBar: false },
  NewMusicListScreen: { load: () => import('../features/explore/spotlight/SpotlightListScreen'), tabBar: false },
  PopularArtistListScreen: { load: () => import('../features/explore/spotlight/SpotlightListScreen'), tabBar: false },
  ArtistSpotlightSearchScreen: { load: () => import('../features/explore/spotlight/ArtistSpotlightSearchScreen'), tabBar: false },
  FindFriendScreen: { load: () => import('../features/explore/people/FindFriendScreen'), tabBar: false },
  SearchScreen: { load: () => import('../features/explore/search/SearchScreen'), tabBar: false },

  // chat
  ChatScreen: { load: () => import('../features/chat/ChatScreen'), tabBar: false },
  ChatRoomScreen: { load: () => import('../features/chat/ChatRoomScreen'), tabBar: false },
  GroupDetailScreen: { load: () => import('../features/chat/GroupDetailScreen'), tabBar: false },
  NewGroupChatScreen: { load: () => import('../features/chat/NewGroupChatScreen'), tabBar: false },
  ContactScreen: { load: () => import('../features/chat/ContactScreen'), tabBar: false },
  AddMemberGroupChatScreen: { load: () => import('../features/chat/AddMemberGroupChatScreen'), tabBar: false },
  ChooseAdminGroup: { load: () => import('../features/chat/ChooseAdminGroup'), tabBar: false },

  // notifications
  NotificationScreen: { load: () => import('../features/notifications/NotificationScreen'), tabBar: true },

  // membership
  PackageScreen: { load: () => import('../features/membership/legacy/PackageScreen'), tabBar: false },
  PromoteUser1: { load: () => import('../features/membership/legacy/PromoteUser1'), tabBar: false },
  PromoteUser2: { load: () => import('../features/membership/legacy/PromoteUser2'), tabBar: false },
  PromoteUser3: { load: () => import('../features/membership/legacy/PromoteUser3'), tabBar: false },
  PromoteUser4: { load: () => import('../features/membership/legacy/PromoteUser4'), tabBar: false },
  SubscriptionScreen: { load: () => import('../features/membership/legacy/SubscriptionScreen'), tabBar: true },
  MembershipScreen: { load: () => import('../features/membership/MembershipScreen'), tabBar: false },
  MembershipDurationScreen: { load: () => import('../features/membership/MembershipDurationScreen'), tabBar: false },
  PaymentMethodScreen: { load: () => import('../features/membership/PaymentMethodScreen'), tabBar: false },
  PaymentHistory: { load: () => import('../features/membership/PaymentHistory'), tabBar: false },
  PaymentWebView: { load: () => import('../features/membership/PaymentWebView'), tabBar: false },

  // listings
  AdsDetailScreen: { load: () => import('../features/listings/AdsDetailScreen'), tabBar: true },
  AdsDetailScreenNoTab: { load: () => import('../features/listings/AdsDetailScreen'), tabBar: false },
  AdsScreen: { load: () => import('../features/listings/AdsScreen'), tabBar: true },
  VenueBookingScreen: { load: () => import('../features/listings/VenueBookingScreen'), tabBar: true },
  VenueBookingResultScreen: { load: () => import('../features/listings/VenueBookingResultScreen'), tabBar: true },
  AdsScreenNoTab: { load: () => import('../features/listings/AdsScreen'), tabBar: false },

  // membership/artistPage
  PromoteBandScreen: { load: () => import('../features/membership/artistPage/PromoteBandScreen'), tabBar: false },
  CreateArtistPage1: { load: () => import('../features/membership/artistPage/CreateArtistPage1'), tabBar: false },
  CreateArtistPage2: { load: () => import('../features/membership/artistPage/CreateArtistPage2'), tabBar: false },
  CreateArtistPage3: { load: () => import('../features/membership/artistPage/CreateArtistPage3'), tabBar: false },
  CreateArtistPage4: { load: () => import('../features/membership/artistPage/CreateArtistPage4'), tabBar: false },
  CreateArtistPage5: { load: () => import('../features/membership/artistPage/CreateArtistPage5'), tabBar: false },

  // auditions
  SelectWorks: { load: () => import('../features/auditions/SelectWorks'), tabBar: false },
  Submission: { load: () => import('../features/auditions/SubmissionScreen'), tabBar: false },
  SubmissionForm: { load: () => import('../features/auditions/legacy/SubmissionForm'), tabBar: false },
  SubmissionPreview: { load: () => import('../features/auditions/SubmissionPreview'), tabBar: false },
  SubmissionRegisterForm: { load: () => import('../features/auditions/SubmissionRegisterForm'), tabBar: false },
  SelectVisual: { load: () => import('../features/auditions/SelectVisual'), tabBar: false },
  CreateSubmissionDetailForm: { load: () => import('../features/auditions/CreateSubmissionDetailForm'), tabBar: false },
  CreateSubmissionInfoForm: { load: () => import('../features/auditions/CreateSubmissionInfoForm'), tabBar: false },

  // collaborations
  PromoteCollab: { load: () => import('../features/collaborations/legacy/PromoteCollab'), tabBar: true },
  PromoteCollab1: { load: () => import('../features/collaborations/legacy/PromoteCollab1'), tabBar: false },
  PromoteCollab2: { load: () => import('../features/collaborations/legacy/PromoteCollab2'), tabBar: false },
  Collaboration: { load: () => import('../features/collaborations/Collaboration'), tabBar: false },
  CollaborationForm: { load: () => import('../features/collaborations/CollaborationForm'), tabBar: false },
  CollaborationPreview: { load: () => import('../features/collaborations/CollaborationPreview'), tabBar: false },
  ProjectDashboard: { load: () => import('../features/collaborations/ProjectDashboard'), tabBar: false },
  AdRequests: { load: () => import('../features/collaborations/AdRequests'), tabBar: false },
  CollaborationScreen: { load: () => import('../features/collaborations/CollaborationScreen'), tabBar: false },
  CollaboratorListScreen: { load: () => import('../features/collaborations/CollaboratorListScreen'), tabBar: false },
  CollaborationListScreen: { load: () => import('../features/collaborations/CollaborationListScreen'), tabBar: false },
  SearchCollaborationScreen: { load: () => import('../features/collaborations/SearchCollaborationScreen'), tabBar: false },

  // learn
  PremiumVideoTeaser: { load: () => import('../features/learn/PremiumVideoTeaser'), tabBar: false },
  PremiumVideoFull: { load: () => import('../features/learn/PremiumVideoFull'), tabBar: false },
  VideoListScreen: { load: () => import('../features/learn/VideoListScreen'), tabBar: false },
  VelucastDetail: { load: () => import('../features/learn/VelucastDetail'), tabBar: false },
  VelucastScreen: { load: () => import('../features/learn/VelucastScreen'), tabBar: false },
  VelucastListAlbum: { load: () => import('../features/learn/VelucastListAlbum'), tabBar: false },
  VelumoLearnScreen: { load: () => import('../features/learn/VelumoLearnScreen'), tabBar: false },
  PodcastListScreen: { load: () => import('../features/learn/PodcastListScreen'), tabBar: false },
  VelumoLearnAboutScreen: { load: () => import('../features/learn/VelumoLearnAboutScreen'), tabBar: false },

  // sessions
  VelumeetScreen: { load: () => import('../features/sessions/VelumeetScreen'), tabBar: false },
  VmListScreen: { load: () => import('../features/sessions/VmListScreen'), tabBar: false },
  SessionDetail: { load: () => import('../features/sessions/SessionDetail'), tabBar: false },
  SpeakerDetail: { load: () => import('../features/sessions/SpeakerDetail'), tabBar: false },
  SessionRegisterForm: { load: () => import('../features/sessions/SessionRegisterForm'), tabBar: false },
  CreateSessionContentForm: { load: () => import('../features/sessions/CreateSessionContentForm'), tabBar: false },
  CreateSessionSpeakerForm: { load: () => import('../features/sessions/CreateSessionSpeakerForm'), tabBar: false },

  // rewards
  InviteFriendsScreen: { load: () => import('../features/rewards/referral/InviteFriendsScreen'), tabBar: false },
  MyRewardScreen: { load: () => import('../features/rewards/legacy/MyRewardScreen'), tabBar: false },
  RewardScreen: { load: () => import('../features/rewards/legacy/RewardScreen'), tabBar: false },
  ClaimAlbumList: { load: () => import('../features/rewards/legacy/ClaimAlbumList'), tabBar: false },
  ClaimSessionList: { load: () => import('../features/rewards/legacy/ClaimSessionList'), tabBar: false },
  ClaimRewardForm: { load: () => import('../features/rewards/legacy/ClaimRewardForm'), tabBar: false },
  LuckyTovoScreen: { load: () => import('../features/rewards/points/LuckyTovoScreen'), tabBar: false },
  MissionScreen: { load: () => import('../features/rewards/points/MissionScreen'), tabBar: false },
  MissionCategoryDetailScreen: { load: () => import('../features/rewards/points/MissionCategoryDetailScreen'), tabBar: false },
  ListRankingScreen: { load: () => import('../features/rewards/points/ListRankingScreen'), tabBar: false },
  LuckyBoxScreen: { load: () => import('../features/rewards/points/LuckyBoxScreen'), tabBar: false },
  RewardDetailScreen: { load: () => import('../features/rewards/points/RewardDetailScreen'), tabBar: false },
  ClaimRewardScreen: { load: () => import('../features/rewards/points/ClaimRewardScreen'), tabBar: false },
  SuccessClaimRewardScreen: { load: () => import('../features/rewards/points/SuccessClaimRewardScreen'), tabBar: false },

  // vouchers
  VoucherListScreen: { load: () => import('../features/vouchers/VoucherListScreen'), tabBar: false },
  VoucherDetailScreen: { load: () => import('../features/vouchers/VoucherDetailScreen'), tabBar: false },
} satisfies Record<SharedRoute, SharedRouteRow>;

/** The screens of the sign-in flow. The flow starts with the first screen in this list. */
export const authRoutes = {
  LoginScreen: { load: () => import('../features/auth/LoginScreen') },
  LoginEmailScreen: { load: () => import('../features/auth/LoginEmailScreen') },
  LoginForgotPasswordScreen: { load: () => import('../features/auth/legacy/LoginForgotPasswordScreen') },
  LoginForgotInputCodeScreen: { load: () => import('../features/auth/legacy/LoginForgotInputCodeScreen') },
  LoginForgotNewPasswordScreen: { load: () => import('../features/auth/legacy/LoginForgotNewPasswordScreen') },
  RegisterPersonalScreen: { load: () => import('../features/auth/legacy/RegisterPersonalScreen') },
  RegisterJobScreen: { load: () => import('../features/auth/legacy/RegisterJobScreen') },
  RegisterLocationScreen: { load: () => import('../features/auth/legacy/RegisterLocationScreen') },
  RegisterLocationJobScreen: { load: () => import('../features/auth/legacy/RegisterLocationJobScreen') },
  RegisterPhotoScreen: { load: () => import('../features/auth/legacy/RegisterPhotoScreen') },
  RegisterGenreScreen: { load: () => import('../features/auth/legacy/RegisterGenreScreen') },
  RegisterVerificationScreen: { load: () => import('../features/auth/legacy/RegisterVerificationScreen') },
  RegisterVerifyEmailScreen: { load: () => import('../features/auth/legacy/RegisterVerifyEmailScreen') },
  MessageScreen: { load: () => import('../features/auth/MessageScreen') },
  RegisterV3: { load: () => import('../features/auth/register/RegisterV3') },
  ForgotPasswordScreen: { load: () => import('../features/auth/password/ForgotPasswordScreen') },
  RecoveryCodeScreen: { load: () => import('../features/auth/legacy/RecoveryCodeScreen') },
  ResetPasswordScreen: { load: () => import('../features/auth/password/ResetPasswordScreen') },
} satisfies Record<AuthRoute, Route>;

export const tabBarHiddenRoutes: ReadonlySet<string> = new Set(
  Object.entries<SharedRouteRow>(sharedRoutes).flatMap(([name, row]) => (row.tabBar ? [] : [name])),
);
