import { releaseChannel } from '@/core/platform/releaseChannel';
import { isBrowser } from '@/core/platform/system';
import { readJsonFields, readText } from '@/core/util/read';

export interface ReleaseChannelConfig {
  /** Server root of the web API, ending in "/". */
  apiUrl: string;
  apiAuth: string;
  apiKey: string;
  /** The service's web site, without a final "/". */
  webUrl: string;
  amplitudeKey: string;
  facebookAuthAppId: string;
  facebookAuthPermissions: readonly string[];
  googleAuthClientId: string;
  googleAuthIosStandaloneAppClientId: string;
  googleAuthAndroidStandaloneAppClientId: string;
  googleAuthScopes: readonly string[];
  qiscusAppId: string;
  pusherKey: string;
  bugsnagKey: string;
  /** The app's page in the stores, opened by the forced update. */
  storeUrl: string;
}

const withFinalSlash = (address: string): string => address.replace(/\/*$/, '/');
const withoutFinalSlash = (address: string): string => address.replace(/\/+$/, '');

function findLocalService(): string | null {
  const given = process.env.EXPO_PUBLIC_LOCAL_SERVICE;
  if (given) return withFinalSlash(given);
  if (!isBrowser || process.env.EXPO_PUBLIC_API_URL || typeof window === 'undefined') return null;
  return withFinalSlash(window.location.origin);
}

/** Where the local service stands in for every outside service; null when the app talks to the real ones. */
export const localService = findLocalService();

/** One build serves every channel, so it carries all their settings and takes its own when it starts. */
function readConfig(channel: string): ReleaseChannelConfig {
  const own = readJsonFields(readJsonFields(process.env.EXPO_PUBLIC_CHANNELS)[channel]);
  // Each variable is written out: the bundler replaces exactly this form by its value.
  const setting = (name: keyof ReleaseChannelConfig, common: string | undefined): string =>
    readText(own[name]) || common || '';
  return {
    apiUrl: withFinalSlash(setting('apiUrl', process.env.EXPO_PUBLIC_API_URL) || localService || ''),
    apiAuth: setting('apiAuth', process.env.EXPO_PUBLIC_API_AUTH),
    apiKey: setting('apiKey', process.env.EXPO_PUBLIC_API_KEY),
    webUrl: withoutFinalSlash(setting('webUrl', process.env.EXPO_PUBLIC_WEB_URL) || localService || ''),
    amplitudeKey: setting('amplitudeKey', process.env.EXPO_PUBLIC_AMPLITUDE_KEY),
    facebookAuthAppId: setting('facebookAuthAppId', process.env.EXPO_PUBLIC_FACEBOOK_APP_ID),
    facebookAuthPermissions: ['public_profile', 'email'],
    googleAuthClientId: setting('googleAuthClientId', process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID),
    googleAuthIosStandaloneAppClientId: setting(
      'googleAuthIosStandaloneAppClientId',
      process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID,
    ),
    googleAuthAndroidStandaloneAppClientId: setting(
      'googleAuthAndroidStandaloneAppClientId',
      process.env.EXPO_PUBLIC_GOOGLE_ANDROID_CLIENT_ID,
    ),
    googleAuthScopes: ['profile', 'email', 'openid'],
    qiscusAppId: setting('qiscusAppId', process.env.EXPO_PUBLIC_QISCUS_APP_ID),
    pusherKey: setting('pusherKey', process.env.EXPO_PUBLIC_PUSHER_KEY),
    bugsnagKey: setting('bugsnagKey', process.env.EXPO_PUBLIC_BUGSNAG_KEY),
    storeUrl: setting('storeUrl', process.env.EXPO_PUBLIC_STORE_URL),
  };
}

export const AppConfig: Readonly<ReleaseChannelConfig> = readConfig(releaseChannel ?? 'dev');

export const isDevelopment = releaseChannel !== 'prod' && releaseChannel !== 'stagingprod';
export { releaseChannel };
