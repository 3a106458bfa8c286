import type { ReactElement } from 'react';

import type { RouteName } from '../routeParams';
import type { LinkParameters } from './linkParameters';
import type { RefreshProfile } from './refreshProfile';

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
  toReset?: keyof AuthRouteParams;
  isBack?: boolean;
  /** In place of the picture of success. */
  iconHeader?: ReactElement;
  initialLoaded?: boolean;
}

/** A step that the app opened with has nothing to go back to. */
type StepParams = { initialLoaded?: boolean } | undefined;

interface InterestParams extends RefreshProfile {
  /** False only where back may leave the step. */
  initialLoaded?: boolean;
  /** The member changes the choice from a profile. */
  isEditing?: boolean;
}

/** The routes of the sign-in flow. */
export interface AuthRouteParams {
  LoginScreen: LoginParams | undefined;
  LoginEmailScreen: undefined;
  LoginForgotPasswordScreen: undefined;
  LoginForgotInputCodeScreen: { email: string };
  LoginForgotNewPasswordScreen: { email: string; forgotten_password_code: string };
  RegisterPersonalScreen: undefined;
  RegisterJobScreen: undefined;
  RegisterLocationScreen: StepParams;
  RegisterLocationJobScreen: StepParams;
  RegisterPhotoScreen: StepParams;
  RegisterGenreScreen: StepParams;
  RegisterVerificationScreen: StepParams;
  RegisterVerifyEmailScreen: undefined;
  MessageScreen: MessageParams;
  RegisterV3: undefined;
  ForgotPasswordScreen: undefined;
  RecoveryCodeScreen: undefined;
  ResetPasswordScreen: { forgotten_password_code: string };
}

/** The one step of a registration that stands among the routes of the tabs. */
export interface SharedAuthRoutes {
  RegisterGenreInterestScreen: InterestParams | undefined;
}

export const sharedAuthLinks: LinkParameters<SharedAuthRoutes> = {
  RegisterGenreInterestScreen: {},
};
