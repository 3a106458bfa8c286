import { AppConfig } from '@/core/services/appConfig';
import { ErrorReporter } from '@/core/services/errorReporter';
import { readFields, readId, readText } from '@/core/util/read';

import { isAndroid } from './system';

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

/** Nothing when the person cancels. */
export async function signInWithFacebook(): Promise<FacebookProfile | null> {
  const { AccessToken, LoginManager, Settings } = await import('react-native-fbsdk-next');
  Settings.setAppID(AppConfig.facebookAuthAppId);
  Settings.setAppName('Velumo');
  Settings.initializeSDK();
  LoginManager.setLoginBehavior(isAndroid ? 'web_only' : 'browser');
  const { isCancelled } = await LoginManager.logInWithPermissions([...AppConfig.facebookAuthPermissions]);
  const token = isCancelled ? null : await AccessToken.getCurrentAccessToken();
  if (!token) return null;

  const query = `fields=id,name,picture,email,birthday&access_token=${encodeURIComponent(token.accessToken)}`;
  const answer = await fetch(`${GRAPH}?${query}`);
  if (!answer.ok) throw new Error(`Facebook gave no profile: ${answer.status}`);
  const profile = readFields(await answer.json());
  const url = readText(readFields(readFields(profile.picture).data).url);
  return { id: readId(profile.id), name: readText(profile.name), email: readText(profile.email), picture: { data: { url } } };
}

/** Nothing when the person cancels. */
export async function signInWithGoogle(): Promise<GoogleProfile | null> {
  const { GoogleSignin } = await import('@react-native-google-signin/google-signin');
  GoogleSignin.configure({
    webClientId: AppConfig.googleAuthClientId,
    iosClientId: AppConfig.googleAuthIosStandaloneAppClientId,
    scopes: [...AppConfig.googleAuthScopes],
  });
  await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
  const { data, type } = await GoogleSignin.signIn();
  if (type !== 'success') return null;
  const { email, familyName, givenName, id, photo } = data.user;
  return { id, email, givenName: givenName ?? '', familyName: familyName ?? '', photoUrl: photo ?? '' };
}

const CANCELLED = ['ERR_CANCELED', 'ERR_REQUEST_CANCELED'];

/** Nothing when the person cancels, nor after a failure, which is reported. */
export async function signInWithApple(): Promise<AppleProfile | null> {
  const { AppleAuthenticationScope, signInAsync } = await import('expo-apple-authentication');
  try {
    const { email, fullName, user } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.FULL_NAME, AppleAuthenticationScope.EMAIL],
    });
    const { familyName, givenName } = fullName ?? {};
    return { user, email: email ?? '', fullName: { givenName: givenName ?? '', familyName: familyName ?? '' } };
  } catch (error) {
    if (!CANCELLED.includes(readText(readFields(error).code))) ErrorReporter.notify(error);
    return null;
  }
}
