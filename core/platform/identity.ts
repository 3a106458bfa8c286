import { readFields, readId, readJsonFields, readText } from '@/core/util/read';
import { isAndroid, isIos } from '@/core/util/system';
import { withTimeout } from '@/core/util/withTimeout';

import { alert } from './alert';
import { AppConfig } from './appConfig';
import { ErrorReporter } from './errorReporter';

export interface FacebookProfile {
  id: string;
  name: string;
  email: string;
  picture: { data: { url: string } };
}

export interface GoogleProfile {
  id: string;
  email: string;
  givenName: string;
  familyName: string;
  photoUrl: string;
}

export interface AppleProfile {
  user: string;
  email: string;
  fullName: { givenName: string; familyName: string };
}

const GRAPH = 'https://graph.facebook.com/me';
/** Without this limit, the sign-in could wait forever for a response from Facebook's Graph API. */
const GRAPH_TIMEOUT_MS = 15_000;

const facebookProfile = (identity: Record<'id' | 'name' | 'email' | 'picture', unknown>): FacebookProfile => ({
  id: readId(identity.id),
  name: readText(identity.name),
  email: readText(identity.email),
  picture: { data: { url: readText(identity.picture) } },
});

/** Resolves with null if the Graph API rejects the token. */
async function fetchGraphProfile(accessToken: string): Promise<FacebookProfile | null> {
  const query = `fields=id,name,picture,email,birthday&access_token=${encodeURIComponent(accessToken)}`;
  const response = await fetch(`${GRAPH}?${query}`);
  if (!response.ok) return null;
  const { id, name, email, picture } = readFields(await response.json());
  return facebookProfile({ id, name, email, picture: readFields(readFields(picture).data).url });
}

/** Resolves with null if the person cancels. */
export async function signInWithFacebook(): Promise<FacebookProfile | null> {
  // Without an id, Facebook's library would crash the app.
  if (!AppConfig.facebookAuthAppId) throw new Error('This build has no app id for Facebook');
  const { AccessToken, LoginManager, Profile, Settings } = await import('react-native-fbsdk-next');
  // Call this first: on iOS, Facebook's library must be initialised before its settings are changed.
  Settings.initializeSDK();
  Settings.setAppID(AppConfig.facebookAuthAppId);
  Settings.setAppName('Velumo');
  LoginManager.setLoginBehavior(isAndroid ? 'web_only' : 'browser');
  // Without this call, the access token of the person who signed in before could be used.
  LoginManager.logOut();
  const { isCancelled } = await LoginManager.logInWithPermissions([...AppConfig.facebookAuthPermissions]);
  if (isCancelled) return null;
  const token = await AccessToken.getCurrentAccessToken();
  const known = token && (await withTimeout(fetchGraphProfile(token.accessToken), GRAPH_TIMEOUT_MS));
  if (known) return known;

  // If the person hasn't allowed tracking on an iPhone, the Graph API rejects the token. In this case, Facebook's library
  // provides the profile.
  const own = await Profile.getCurrentProfile();
  if (!own?.userID) throw new Error('Facebook returned no profile');
  return facebookProfile({ id: own.userID, name: own.name, email: own.email, picture: own.imageURL });
}

/**
 * Resolves with null if the person cancels, or if Google Play services aren't available. In the second case, it shows an
 * alert first.
 */
export async function signInWithGoogle(): Promise<GoogleProfile | null> {
  // Without an id, Google's library for iOS would crash the app. Android needs no id.
  if (isIos && !AppConfig.googleAuthIosStandaloneAppClientId) throw new Error('This build has no iOS client id for Google');
  const { GoogleSignin, statusCodes } = await import('@react-native-google-signin/google-signin');
  GoogleSignin.configure({
    iosClientId: AppConfig.googleAuthIosStandaloneAppClientId,
    scopes: [...AppConfig.googleAuthScopes],
  });
  try {
    // Don't let Google's library show its own dialog. This dialog doesn't open while Google Play services are being
    // installed, and the app can't find out whether it has opened. So the app always shows its own alert instead.
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: false });
  } catch (error) {
    if (readFields(error).code !== statusCodes.PLAY_SERVICES_NOT_AVAILABLE) throw error;
    alert('Google', 'Layanan Google belum siap di ponsel ini. Coba lagi nanti, atau masuk dengan cara lain.', [{ text: 'OK' }]);
    return null;
  }
  // Without this call, Google's library would use the last account, and the person couldn't choose another one.
  await GoogleSignin.signOut();
  const { data, type } = await GoogleSignin.signIn();
  if (type !== 'success') return null;
  const { email, familyName, givenName, id, photo } = data.user;
  return { id, email, givenName: givenName ?? '', familyName: familyName ?? '', photoUrl: photo ?? '' };
}

/** Apple sends `email` only at the first sign-in, but the token contains the address each time. */
const emailIn = (token: string | null): string => {
  const payload = token?.split('.')[1]?.replaceAll('-', '+').replaceAll('_', '/');
  return payload ? readText(readJsonFields(atob(payload)).email) : '';
};

const CANCELLED = ['ERR_CANCELED', 'ERR_REQUEST_CANCELED'];

/** Resolves with null if the person cancels or if the sign-in fails. Only failures are sent to the error reporter. */
export async function signInWithApple(): Promise<AppleProfile | null> {
  const { AppleAuthenticationScope, signInAsync } = await import('expo-apple-authentication');
  try {
    const { email, fullName, identityToken, user } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.FULL_NAME, AppleAuthenticationScope.EMAIL],
    });
    const { familyName, givenName } = fullName ?? {};
    return {
      user,
      email: email || emailIn(identityToken),
      fullName: { givenName: givenName ?? '', familyName: familyName ?? '' },
    };
  } catch (error) {
    if (!CANCELLED.includes(readText(readFields(error).code))) ErrorReporter.notify(error);
    return null;
  }
}
