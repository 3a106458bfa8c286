import type { ReactElement } from 'react';

import type { UserRecord } from '@/core/api/records/userRecord';
import type { PictureSource } from '@/core/platform/picture';
import type { WebViewState } from '@/core/platform/webView';
import type { Id } from '@/core/util/read';

/** A route whose screen isn't built yet: it takes anything and reads nothing. */
export type Unbuilt = Readonly<Record<string, unknown>> | undefined;

/** The timeline opens on the topic `paramsTopicId`, else `topicId`. */
interface TimelineParams {
  /** Opened from another screen: back leads there, and not to the first tab. */
  allowBack?: boolean;
  defaultTab?: 'topics' | 'circle';
  paramsTopicId?: Id | number;
  topicId?: Id | number;
}

/** A photo of a post that is being written. */
interface DraftImage {
  uri: string;
  /** Without a "data:" prefix. */
  base64: string;
  fileName: string;
}

/** A post that is being written. */
export interface PostDraft {
  description: string;
  role: 'Community' | 'Circle';
  /** The newest first. */
  images: readonly DraftImage[];
  /** Its topics, in the order in which they were chosen. */
  selectedIds: readonly Id[];
}

/** Something that a member shares into their own timeline. */
export interface ShareScreenParams {
  /** Of a post (`id_timeline`), a member, a journey or a listing. */
  id: Id | number;
  type: 'timeline' | 'profile' | 'song' | 'explore';
  title?: string;
  /** Given when `id` names a member. */
  id_artist?: Id | number;
  /** The one episode of the album `id`. */
  id_episode?: Id | number;
  /** The comment so far. */
  description?: string;
}

/** One picture of the full-screen viewer. */
export interface PreviewImage {
  /** A web address or a data address. */
  url?: string;
  label?: string;
  timeStamp?: string | number;
  /** Under which a picture of a data address is saved. */
  fileName?: string;
}

export interface BrowserParams {
  /** Opened when it is a http or https address. */
  url?: string;
  title?: string;
  /** Android's back button goes back through the pages first. */
  handleBack?: boolean;
  onNavigationStateChange?: (state: WebViewState) => void;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
}

/** The end of something that took several steps. */
export interface FinishScreenParams {
  image: PictureSource;
  /** Width to height. */
  imageAspectRatio: number;
  title: string;
  message: string;
  /** Beside the picture. */
  paddingHorizontal: number;
  /** Picture and texts stand together in the middle. */
  centered: boolean;
  buttonText: string;
  buttonTextColor: string;
  /** Of the button, and of Android's back button. */
  buttonAction: () => void;
  /** A bar along the bottom edge; true when it isn't given. */
  buttonBottom: boolean;
  buttonColor: string;
}

export interface AboutFeatureContent {
  image: PictureSource;
  /** Width to height. */
  imageRatio: number;
  title: string;
  subtitle: string;
  header: string;
  paragraph?: readonly string[];
  /** Where the button leads. */
  route: RouteName;
  buttonTitle: string;
}

/** One picture of the gallery; only artworks have more than an address and a title. */
export interface GalleryImage {
  url?: string;
  title?: string;
  description?: string;
  id_journey?: Id;
  owner?: Pick<UserRecord, 'id_user' | 'profile_picture' | 'full_name' | 'job_title'>;
  id_user?: Id;
}

/** The 141 routes that every tab's stack can open, with the parameters each one reads. */
export interface SharedRouteParams {
  // widgets
  ImagePreviewScreen: { images: readonly PreviewImage[]; withIndicator?: boolean };
  ImagePreviewScreenNoTab: { images: readonly PreviewImage[]; withIndicator?: boolean };
  BrowserScreen: BrowserParams;
  FinishScreen: Partial<FinishScreenParams> | undefined;
  BrowserScreenNoTab: BrowserParams;
  AboutFeatureScreen: { content?: AboutFeatureContent } | undefined;
  YoutubePreviewScreen: { youtubeId: string; onBackPress?: () => void };

  // auth
  RegisterGenreInterestScreen: Unbuilt;

  // timeline
  FeedPostScreen: Partial<PostDraft> | undefined;
  FeedPostTopic: PostDraft;
  FeedDetailScreen: { idTimeline: Id };
  LikesScreen: { idTimeline: Id };
  ShareScreen: ShareScreenParams;
  TimelineScreen: TimelineParams | undefined;

  // profile
  ProfileScreen: Unbuilt;
  ProfileFollowScreen: Unbuilt;
  ProfileUpdateScreen: Unbuilt;
  ProfileUpdateBasicScreen: Unbuilt;
  ProfileUpdateAboutScreen: Unbuilt;
  ProfileUpdatePasswordScreen: Unbuilt;
  SettingScreen: Unbuilt;
  ProfileForm: Unbuilt;
  ProfileScreenNoTab: Unbuilt;
  FeedbackScreen: Unbuilt;
  ScheduleForm: Unbuilt;
  ProfileVisitScreen: Unbuilt;
  HomeStartupScreen: Unbuilt;
  StartUpProfileScreen: Unbuilt;
  StartUpProfileForm: Unbuilt;

  // portfolio
  ProfileAddSongScreen: Unbuilt;
  SongLinkForm: Unbuilt;
  ProfileAddVideoScreen: Unbuilt;
  ProfileAddArtScreen: Unbuilt;
  ProfileShowArtScreen: Unbuilt;
  CreateExperience: Unbuilt;
  CreateExperienceMusic: Unbuilt;
  CreateExperiencePerformance: Unbuilt;
  CreateExperienceFinish: Unbuilt;
  ListExperienceScreen: Unbuilt;
  EditExperienceMusic: Unbuilt;
  EditExperiencePerformance: Unbuilt;
  Song: Unbuilt;
  SongFileForm: Unbuilt;
  WorkListScreen: Unbuilt;
  ProfileShowArtScreenNoTab: Unbuilt;
  DetailExperienceScreen: Unbuilt;
  GalleryScreen: {
    images: readonly GalleryImage[];
    index?: number;
    refreshProfile?: () => unknown;
    profile?: unknown;
  };
  ArtworkGridScreen: Unbuilt;

  // explore
  FriendSuggestionScreen: Unbuilt;
  VelumoBlogScreen: Unbuilt;
  ArtistSpotlightScreen: Unbuilt;
  NewArtistListScreen: Unbuilt;
  NewMusicListScreen: Unbuilt;
  PopularArtistListScreen: Unbuilt;
  ArtistSpotlightSearchScreen: Unbuilt;
  NewsDetailScreen: Unbuilt;
  FindFriendScreen: Unbuilt;
  SearchScreen: Unbuilt;

  // messaging
  ChatScreen: Unbuilt;
  ChatRoomScreen: Unbuilt;
  GroupDetailScreen: Unbuilt;
  NewGroupChatScreen: Unbuilt;
  ContactScreen: Unbuilt;
  AddMemberGroupChatScreen: Unbuilt;
  ChooseAdminGroup: Unbuilt;
  NotificationScreen: Unbuilt;

  // membership
  PackageScreen: Unbuilt;
  PromoteUser1: Unbuilt;
  PromoteUser2: Unbuilt;
  PromoteUser3: Unbuilt;
  PromoteUser4: Unbuilt;
  SubscriptionScreen: Unbuilt;
  MembershipScreen: Unbuilt;
  MembershipDurationScreen: Unbuilt;
  PaymentMethodScreen: Unbuilt;
  PaymentHistory: Unbuilt;
  PaymentWebView: Unbuilt;

  // listings
  AdsDetailScreen: Unbuilt;
  AdsDetailScreenNoTab: Unbuilt;
  AdsScreen: Unbuilt;
  VenueBookingScreen: Unbuilt;
  VenueBookingResultScreen: Unbuilt;
  PromoteBandScreen: Unbuilt;
  CreateArtistPage1: Unbuilt;
  CreateArtistPage2: Unbuilt;
  CreateArtistPage3: Unbuilt;
  CreateArtistPage4: Unbuilt;
  CreateArtistPage5: Unbuilt;
  AdsScreenNoTab: Unbuilt;

  // auditions
  SelectWorks: Unbuilt;
  Submission: Unbuilt;
  SubmissionForm: Unbuilt;
  SubmissionPreview: Unbuilt;
  SubmissionRegisterForm: Unbuilt;
  SelectVisual: Unbuilt;
  CreateSubmissionDetailForm: Unbuilt;
  CreateSubmissionInfoForm: Unbuilt;

  // collaborations
  PromoteCollab: Unbuilt;
  PromoteCollab1: Unbuilt;
  PromoteCollab2: Unbuilt;
  Collaboration: Unbuilt;
  CollaborationForm: Unbuilt;
  CollaborationPreview: Unbuilt;
  ProjectDashboard: Unbuilt;
  AdRequests: Unbuilt;
  CollaborationScreen: Unbuilt;
  CollaboratorListScreen: Unbuilt;
  CollaborationListScreen: Unbuilt;
  SearchCollaborationScreen: Unbuilt;

  // learning
  PremiumVideoTeaser: Unbuilt;
  PremiumVideoFull: Unbuilt;
  VideoListScreen: Unbuilt;
  VelumeetScreen: Unbuilt;
  VmListScreen: Unbuilt;
  SessionDetail: Unbuilt;
  SpeakerDetail: Unbuilt;
  SessionRegisterForm: Unbuilt;
  VelucastDetail: Unbuilt;
  VelucastScreen: Unbuilt;
  VelucastListAlbum: Unbuilt;
  VelumoLearnScreen: Unbuilt;
  PodcastListScreen: Unbuilt;
  VelumoLearnAboutScreen: Unbuilt;
  CreateSessionContentForm: Unbuilt;
  CreateSessionSpeakerForm: Unbuilt;

  // rewards
  InviteFriendsScreen: Unbuilt;
  VoucherListScreen: Unbuilt;
  VoucherDetailScreen: Unbuilt;
  MyRewardScreen: Unbuilt;
  RewardScreen: Unbuilt;
  ClaimAlbumList: Unbuilt;
  ClaimSessionList: Unbuilt;
  ClaimRewardForm: Unbuilt;
  LuckyTovoScreen: Unbuilt;
  MissionScreen: Unbuilt;
  MissionCategoryDetailScreen: Unbuilt;
  ListRankingScreen: Unbuilt;
  LuckyBoxScreen: Unbuilt;
  RewardDetailScreen: Unbuilt;
  ClaimRewardScreen: Unbuilt;
  SuccessClaimRewardScreen: Unbuilt;
}

interface LoginParams {
  /** Starts the app anew after the sign-in, in place of coming back to the screen that asked for an account. */
  forceReload?: boolean;
  initialLoaded?: boolean;
}

/** The button does the first that is given: opens a link, opens a route, begins anew at a route, or goes back. */
interface MessageParams {
  title?: string;
  message?: string;
  buttonText?: string;
  linking?: string;
  toScreen?: RouteName;
  toScreenParams?: object;
  toReset?: AuthRoute;
  isBack?: boolean;
  /** In place of the picture of success. */
  iconHeader?: ReactElement;
  initialLoaded?: boolean;
}

/** The routes of the sign-in flow. */
export interface AuthRouteParams {
  LoginScreen: LoginParams | undefined;
  LoginEmailScreen: undefined;
  LoginForgotPasswordScreen: Unbuilt;
  LoginForgotInputCodeScreen: Unbuilt;
  LoginForgotNewPasswordScreen: Unbuilt;
  RegisterPersonalScreen: Unbuilt;
  RegisterJobScreen: Unbuilt;
  RegisterLocationScreen: Unbuilt;
  RegisterLocationJobScreen: Unbuilt;
  RegisterPhotoScreen: Unbuilt;
  RegisterGenreScreen: Unbuilt;
  RegisterVerificationScreen: Unbuilt;
  RegisterVerifyEmailScreen: Unbuilt;
  MessageScreen: MessageParams;
  RegisterV3: undefined;
  ForgotPasswordScreen: undefined;
  RecoveryCodeScreen: undefined;
  ResetPasswordScreen: { forgotten_password_code: string };
}

/** The navigators themselves and what stands outside the shared table. */
export interface ShellRouteParams {
  PreLoadingScreen: undefined;
  LoadingScreen: { initialLoaded?: boolean } | undefined;
  LoadingModalScreen: { initialLoaded?: boolean } | undefined;
  AppNavigator: NestedTarget | { initialLoaded?: boolean } | undefined;
  AuthNavigator: NestedTarget | undefined;
  Main: NestedTarget | undefined;
  ExploreStack: NestedTarget | undefined;
  HomeStack: NestedTarget | undefined;
  NotificationStack: NestedTarget | undefined;
  ProfileStack: NestedTarget | undefined;
  ExploreScreen: undefined;
}

/** A route inside a navigator: `initial: false` puts it above the navigator's first screen. */
export interface NestedTarget {
  screen: string;
  params?: object;
  initial?: boolean;
  /** Goes back to the route when it is already open below. */
  pop?: boolean;
}

export interface RouteParams extends SharedRouteParams, AuthRouteParams, ShellRouteParams {}
export type SharedRoute = keyof SharedRouteParams;
export type AuthRoute = keyof AuthRouteParams;
export type RouteName = keyof RouteParams;
