import type { ArtistPageRoutes } from './routes/artistPage';
import type { AuditionRoutes } from './routes/auditions';
import type { AuthRouteParams, SharedAuthRoutes } from './routes/auth';
import type { ChatRoutes } from './routes/chat';
import type { CollaborationRoutes } from './routes/collaborations';
import type { ExploreRoutes } from './routes/explore';
import type { LearnRoutes } from './routes/learn';
import type { ListingRoutes } from './routes/listings';
import type { MembershipRoutes } from './routes/membership';
import type { NotificationRoutes } from './routes/notifications';
import type { PortfolioRoutes } from './routes/portfolio';
import type { ProfileRoutes } from './routes/profile';
import type { RewardRoutes } from './routes/rewards';
import type { SessionRoutes } from './routes/sessions';
import type { TimelineRoutes } from './routes/timeline';
import type { VoucherRoutes } from './routes/vouchers';
import type { WidgetRoutes } from './routes/widgetScreens';

/** The routes that can be opened in every tab, with their parameters. */
export interface SharedRouteParams
  extends
    WidgetRoutes,
    SharedAuthRoutes,
    TimelineRoutes,
    ProfileRoutes,
    PortfolioRoutes,
    ExploreRoutes,
    ChatRoutes,
    NotificationRoutes,
    MembershipRoutes,
    ListingRoutes,
    ArtistPageRoutes,
    AuditionRoutes,
    CollaborationRoutes,
    LearnRoutes,
    SessionRoutes,
    RewardRoutes,
    VoucherRoutes {}

/** The navigators, and the screens that aren't available in every tab. */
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

/** A route inside a navigator. With `initial: false`, going back from this route leads to the navigator's first screen. */
interface NestedTarget {
  screen: string;
  params?: object;
  initial?: boolean;
  /** If true and the screen is already open in the navigator, goes back to it instead of opening it a second time. */
  pop?: boolean;
}

export interface RouteParams extends SharedRouteParams, AuthRouteParams, ShellRouteParams {}
export type SharedRoute = keyof SharedRouteParams;
export type AuthRoute = keyof AuthRouteParams;
export type RouteName = keyof RouteParams;
