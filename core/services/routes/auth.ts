import type { ReactElement } from 'react';

import type { RouteName } from '../routeParams';

import type { LinkParameters } from './linkParameters';

interface LoginParams {
  /** Restarts the app after the sign-in, instead of returning to the previous screen. */
  forceReload?: boolean;
  /** Other screens of the sign-in flow use this parameter, but it has no effect on this one. */
  initialLoaded?: boolean;
}

/**
 * `MessageScreen` shows a message and one button. The button uses the first of these parameters that is set: `linking` opens
 * a URL, `toScreen` opens a route, and `toReset` opens a route and closes all other screens. If none is set, the button goes
 * back.
 */
interface MessageParams {
  title?: string;
  message?: string;
  buttonText?: string;
  linking?: string;
  toScreen?: RouteName;
  toScreenParams?: object;
  toReset?: keyof AuthRouteParams;
  /** Adds a back button to the header. */
  isBack?: boolean;
  /** Replaces the default picture, which shows a success symbol. */
  iconHeader?: ReactElement;
  /** `RegisterVerifyEmailScreen` passes this parameter, but it has no effect on this screen. */
  initialLoaded?: boolean;
}

/** `initialLoaded` is true if the app has started with this step of the registration. Then there is no previous screen. */
type StepParams = { initialLoaded?: boolean } | undefined;

interface InterestParams {
  /** Other steps of the registration use this parameter, but it has no effect on this one. */
  initialLoaded?: boolean;
  /** True if the member is changing an existing choice and isn't registering. */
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

/** The only registration step that can be opened in every tab. */
export interface SharedAuthRoutes {
  RegisterGenreInterestScreen: InterestParams | undefined;
}

export const sharedAuthLinks: LinkParameters<SharedAuthRoutes> = {
  RegisterGenreInterestScreen: {},
};
