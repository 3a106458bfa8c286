/*
 * Builds a table from link keywords to screens that the compiler checks against the app's openable
 * routes. `routeTo` creates the entries, and the helper types restrict its arguments, so a
 * misspelled screen or parameter name fails to compile. Both imports are types only and disappear
 * at run time, so loading the table doesn't load any screen. Several keywords can lead to the same
 * screen, as `ads`, `band` and `venue` do. The table is plain data: nothing here parses a path or
 * navigates.
 */
import type { OpenableRoute } from '@/core/services/linking/routeMapping';
import type { openableRoutes } from '@/core/services/routes/openableRoutes';

/** The parameters that a link can contain for this route. */
type Names<K extends OpenableRoute> = keyof (typeof openableRoutes)[K];
/**
 * If the parameters of a route are typed with a general `string` key, `keyof` includes `string`
 * and would accept any text as a name. The check detects this and gives `never`, so such a route
 * can't list any names. For a route with the known names `'id_ads' | 'id_episode'`, `string`
 * doesn't extend the union, and the union is passed on unchanged.
 */
type LinkName<K extends OpenableRoute> = string extends Names<K> ? never : Names<K>;

/**
 * `K` is inferred from `screen`, so the names that follow are checked against that one route and
 * not against all routes. The rest parameter keeps them in the order written: the entry for
 * `velucast` gets `['id_ads', 'id_episode']`. Without names, `payloadKey` is an empty array and
 * not `undefined`.
 */
const routeTo = <K extends OpenableRoute>(screen: K, ...payloadKey: LinkName<K>[]) => ({ screen, payloadKey });

/**
 * The screens that notifications and links can open. Each key is the first part of a path such as "profile/812", or an action
 * such as "new_message". The other parts of the path become the parameters of the screen.
 */
export const notificationMapping = {
  // timeline
  timeline: routeTo('FeedDetailScreen', 'idTimeline'),
  feed: routeTo('FeedDetailScreen', 'idTimeline'),
  topic: routeTo('TimelineScreen', 'topicId'),

  // profile
  profile: routeTo('ProfileScreen', 'idUser'),
  edit_profile: routeTo('ProfileForm'),
  visited_profile: routeTo('ProfileVisitScreen', 'id_notif'),
  update_profile: routeTo('ProfileUpdateScreen'),
  update_about: routeTo('ProfileUpdateAboutScreen'),
  update_basic: routeTo('ProfileUpdateBasicScreen'),
  genre_interest: routeTo('RegisterGenreInterestScreen'),

  // programme for startups
  startup: routeTo('HomeStartupScreen', 'tabToShow'),
  startup_profile: routeTo('StartUpProfileScreen', 'idUser'),
  edit_startup_profile: routeTo('StartUpProfileForm'),

  // portfolio
  song: routeTo('Song'),
  add_song: routeTo('ProfileAddSongScreen', 'navigateBackOnDone'),
  add_experience: routeTo('CreateExperience'),
  experiences: routeTo('ListExperienceScreen', 'idUser', 'category', 'title'),
  works: routeTo('WorkListScreen', 'category', 'user'),
  artwork: routeTo('ProfileShowArtScreen', 'idJourney'),

  // explore
  find_friend: routeTo('FindFriendScreen'),
  friend_suggestion: routeTo('FriendSuggestionScreen'),
  blog: routeTo('VelumoBlogScreen'),
  news: routeTo('NewsDetailScreen', 'id_ads'),

  // chat
  chat: routeTo('ChatScreen'),
  new_message: routeTo('ChatScreen'),

  // notifications
  notification: routeTo('NotificationScreen'),

  // membership
  membership: routeTo('MembershipScreen', 'paymentSource'),
  payment: routeTo('PaymentHistory'),
  premium: routeTo('PromoteUser1'),
  subscription: routeTo('SubscriptionScreen'),

  // listings
  listings: routeTo('AdsScreen', 'category'),
  ads: routeTo('AdsDetailScreenNoTab', 'id_ads'),
  band: routeTo('AdsDetailScreenNoTab', 'id_ads'),
  venue: routeTo('AdsDetailScreenNoTab', 'id_ads'),

  // auditions
  event: routeTo('SubmissionPreview', 'id_ads'),
  submission: routeTo('SubmissionPreview', 'id_ads'),
  audition: routeTo('SubmissionPreview', 'id_ads'),
  event_audition: routeTo('Submission'),
  submission_form: routeTo('SubmissionForm'),

  // collaborations
  collaboration: routeTo('CollaborationPreview', 'id'),
  collaborations: routeTo('CollaborationScreen', 'id_ads'),
  promote_project: routeTo('PromoteCollab'),
  project: routeTo('ProjectDashboard'),
  project_request: routeTo('AdRequests', 'id_ads'),

  // live sessions
  sessions: routeTo('VmListScreen', 'category'),
  session: routeTo('SessionDetail', 'id_ads'),
  speaker: routeTo('SpeakerDetail', 'id_ads'),

  // podcasts and videos
  velucast: routeTo('VelucastDetail', 'id_ads', 'id_episode'),
  podcasts: routeTo('PodcastListScreen', 'category'),
  velumo_play: routeTo('VelucastScreen'),
  velumo_learn: routeTo('VelumoLearnScreen'),
  velumo_video: routeTo('VelumoLearnScreen'),
  velumo_edu: routeTo('VideoListScreen'),
  about_learn: routeTo('VelumoLearnAboutScreen'),
  video: routeTo('PremiumVideoTeaser', 'id_ads'),

  // rewards
  invite: routeTo('InviteFriendsScreen'),
  lucky_tovo: routeTo('LuckyTovoScreen', 'target'),
  reward: routeTo('MyRewardScreen'),

  // vouchers
  voucher: routeTo('VoucherListScreen'),
  my_voucher: routeTo('VoucherDetailScreen', 'id_voucher_code'),
};
