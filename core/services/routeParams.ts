import type { AuditionRoutes } from './routes/auditionRoutes';
import type { AuthRouteParams, SharedAuthRoutes } from './routes/authRoutes';
import type { CollaborationRoutes } from './routes/collaborationRoutes';
import type { ExploreRoutes } from './routes/exploreRoutes';
import type { LearningRoutes } from './routes/learningRoutes';
import type { ListingRoutes } from './routes/listingRoutes';
import type { MembershipRoutes } from './routes/membershipRoutes';
import type { MessagingRoutes } from './routes/messagingRoutes';
import type { PortfolioRoutes } from './routes/portfolioRoutes';
import type { ProfileRoutes } from './routes/profileRoutes';
import type { RewardRoutes } from './routes/rewardRoutes';
import type { TimelineRoutes } from './routes/timelineRoutes';
import type { WidgetRoutes } from './routes/widgetRoutes';

/** The routes that can be opened in every tab, with their parameters. */
export interface SharedRouteParams
  extends
    WidgetRoutes,
    SharedAuthRoutes,
    TimelineRoutes,
    ProfileRoutes,
    PortfolioRoutes,
    ExploreRoutes,
    MessagingRoutes,
    MembershipRoutes,
    ListingRoutes,
    AuditionRoutes,
    CollaborationRoutes,
    LearningRoutes,
    RewardRoutes {}

/** The navigators, and the screens that can't be opened in every tab. */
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

/** A route inside a navigator. With `initial: false`, it opens above the navigator's first screen. */
interface NestedTarget {
  screen: string;
  params?: object;
  initial?: boolean;
  /** Goes back to the route if it is already open below the current screen. */
  pop?: boolean;
}

export interface RouteParams extends SharedRouteParams, AuthRouteParams, ShellRouteParams {}
export type SharedRoute = keyof SharedRouteParams;
export type AuthRoute = keyof AuthRouteParams;
export type RouteName = keyof RouteParams;
