import { readJsonFields, readText } from '@/core/util/read';
import { isBrowser, isIos } from '@/core/util/system';

import { releaseChannel } from './releaseChannel';

// Each variable is written out: the bundler puts its value in the place of exactly this form.
const COMMON = {
  /** Server root of the web API, ending in "/". */
  apiUrl: process.env.EXPO_PUBLIC_API_URL,
  apiAuth: process.env.EXPO_PUBLIC_API_AUTH,
  apiKey: process.env.EXPO_PUBLIC_API_KEY,
  /** The service's web site, without a final "/". */
  webUrl: process.env.EXPO_PUBLIC_WEB_URL,

  amplitudeKey: process.env.EXPO_PUBLIC_AMPLITUDE_KEY,
  bugsnagKey: process.env.EXPO_PUBLIC_BUGSNAG_KEY,
  pusherKey: process.env.EXPO_PUBLIC_PUSHER_KEY,
  qiscusAppId: process.env.EXPO_PUBLIC_QISCUS_APP_ID,
  /** The app's project at Expo, where the service sends its notifications through Expo's push service. */
  pushProjectId: process.env.EXPO_PUBLIC_PUSH_PROJECT_ID,
  // Where these four are reached; empty means the vendor's own address.
  analyticsUrl: process.env.EXPO_PUBLIC_ANALYTICS_URL,
  reportsUrl: process.env.EXPO_PUBLIC_REPORTS_URL,
  realtimeUrl: process.env.EXPO_PUBLIC_REALTIME_URL,
  chatUrl: process.env.EXPO_PUBLIC_CHAT_URL,

  facebookAuthAppId: process.env.EXPO_PUBLIC_FACEBOOK_APP_ID,
  googleAuthClientId: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID,
  googleAuthIosStandaloneAppClientId: process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID,
  googleAuthAndroidStandaloneAppClientId: process.env.EXPO_PUBLIC_GOOGLE_ANDROID_CLIENT_ID,

  /** The support account: member id, and a picture for when its profile has none. */
  adminAccountId: process.env.EXPO_PUBLIC_ADMIN_ACCOUNT_ID,
  adminAccountPicture: process.env.EXPO_PUBLIC_ADMIN_ACCOUNT_PICTURE,
  /** Where winners of the rewards programme are called and written to from. */
  contactPhone: process.env.EXPO_PUBLIC_CONTACT_PHONE,
  contactEmail: process.env.EXPO_PUBLIC_CONTACT_EMAIL,
  venueRentalFormUrl: process.env.EXPO_PUBLIC_VENUE_RENTAL_FORM_URL,
  /** Where members look after their auditions. */
  businessUrl: process.env.EXPO_PUBLIC_BUSINESS_URL,
  /** The schemes of the wallets that a payment page may hand over to, with commas between them. */
  walletSchemes: process.env.EXPO_PUBLIC_WALLET_SCHEMES,
  androidStoreUrl: process.env.EXPO_PUBLIC_ANDROID_STORE_URL,
  iosStoreUrl: process.env.EXPO_PUBLIC_IOS_STORE_URL,
} as const;

type Setting = keyof typeof COMMON;

interface ReleaseChannelConfig extends Readonly<Record<Setting, string>> {
  readonly facebookAuthPermissions: readonly string[];
  readonly googleAuthScopes: readonly string[];
  /** The app's page in this phone's store. */
  readonly storeUrl: string;
}

const withFinalSlash = (url: string): string => url.replace(/\/*$/, '/');
const withoutFinalSlash = (url: string): string => url.replace(/\/+$/, '');

const channel = releaseChannel ?? 'dev';
/** One build serves every channel, so it carries the settings of all and takes its own when it starts. */
const ofChannel = readJsonFields(readJsonFields(process.env.EXPO_PUBLIC_CHANNELS)[channel]);

function findLocalService(): string | null {
  const given = process.env.EXPO_PUBLIC_LOCAL_SERVICE;
  if (given) return withFinalSlash(given);
  if (COMMON.apiUrl || ofChannel.apiUrl || channel !== 'dev') return null;
  return isBrowser ? withFinalSlash(window.location.origin) : 'http://127.0.0.1:4000/';
}

/**
 * Where the local service stands in for everything outside; null when the app talks to the real services. A browser
 * build without settings asks the origin that served it.
 */
export const localService = findLocalService();

/** What takes the place of settings that nobody gave, while the local service answers. */
function localSettings(url: string): Partial<Record<Setting, string>> {
  return {
    apiUrl: url,
    apiAuth: 'Basic bG9jYWw6c2VydmljZQ==',
    apiKey: 'local-service',
    webUrl: url,
    analyticsUrl: `${url}telemetry/events`,
    reportsUrl: `${url}telemetry/errors`,
    realtimeUrl: url,
    chatUrl: url,
    pusherKey: 'local',
    qiscusAppId: 'local',
    adminAccountId: '800',
    contactPhone: '021-5550-0800',
    contactEmail: 'halo@velumo.test',
    venueRentalFormUrl: `${url}venue-rental`,
    businessUrl: `${url}business`,
    androidStoreUrl: `${url}store`,
    iosStoreUrl: `${url}store`,
  };
}

function readConfig(): ReleaseChannelConfig {
  const local = localService ? localSettings(localService) : {};
  const setting = (name: Setting): string => readText(ofChannel[name]) || COMMON[name] || local[name] || '';
  const settings = Object.fromEntries(
    (Object.keys(COMMON) as Setting[]).map((name) => [name, setting(name)]),
  ) as Record<Setting, string>;
  return {
    ...settings,
    apiUrl: withFinalSlash(settings.apiUrl),
    webUrl: withoutFinalSlash(settings.webUrl),
    facebookAuthPermissions: ['public_profile', 'email'],
    googleAuthScopes: ['profile', 'email', 'openid'],
    storeUrl: isIos ? settings.iosStoreUrl : settings.androidStoreUrl,
  };
}

/** The settings of the running release channel. */
export const AppConfig = readConfig();

export const isDevelopment = releaseChannel !== 'prod' && releaseChannel !== 'stagingprod';
