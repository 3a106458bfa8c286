import { readJsonFields, readText } from '@/core/util/read';
import { isBrowser, isIos } from '@/core/util/system';

import { releaseChannel } from './releaseChannel';

// Write each variable in full, because the bundler only replaces the exact text `process.env.EXPO_PUBLIC_…` with its value.
const COMMON = {
  /** The base URL of the web API, ending with "/". */
  apiUrl: process.env.EXPO_PUBLIC_API_URL,
  apiAuth: process.env.EXPO_PUBLIC_API_AUTH,
  apiKey: process.env.EXPO_PUBLIC_API_KEY,
  /** The URL of the website, without a "/" at the end. */
  webUrl: process.env.EXPO_PUBLIC_WEB_URL,

  amplitudeKey: process.env.EXPO_PUBLIC_AMPLITUDE_KEY,
  bugsnagKey: process.env.EXPO_PUBLIC_BUGSNAG_KEY,
  pusherKey: process.env.EXPO_PUBLIC_PUSHER_KEY,
  qiscusAppId: process.env.EXPO_PUBLIC_QISCUS_APP_ID,
  /** The id of the app's project at Expo, for push notifications. */
  pushProjectId: process.env.EXPO_PUBLIC_PUSH_PROJECT_ID,
  // The next four fields are the URLs of the servers for analytics, error reports, live events and chat. If a URL is empty,
  // the vendor's own server is used. Exception: browsers send no analytics and no error reports without a URL.
  analyticsUrl: process.env.EXPO_PUBLIC_ANALYTICS_URL,
  reportsUrl: process.env.EXPO_PUBLIC_REPORTS_URL,
  realtimeUrl: process.env.EXPO_PUBLIC_REALTIME_URL,
  chatUrl: process.env.EXPO_PUBLIC_CHAT_URL,

  facebookAuthAppId: process.env.EXPO_PUBLIC_FACEBOOK_APP_ID,
  googleAuthIosStandaloneAppClientId: process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID,

  /** The member id of the support account. */
  adminAccountId: process.env.EXPO_PUBLIC_ADMIN_ACCOUNT_ID,
  /** The URL of a picture that is shown if the support account's profile has none. */
  adminAccountPicture: process.env.EXPO_PUBLIC_ADMIN_ACCOUNT_PICTURE,
  // Winners of rewards are contacted from this phone number and this e-mail address.
  contactPhone: process.env.EXPO_PUBLIC_CONTACT_PHONE,
  contactEmail: process.env.EXPO_PUBLIC_CONTACT_EMAIL,
  venueRentalFormUrl: process.env.EXPO_PUBLIC_VENUE_RENTAL_FORM_URL,
  /** The web page on which members manage their auditions. */
  businessUrl: process.env.EXPO_PUBLIC_BUSINESS_URL,
  /** The URL schemes of the wallet apps that a payment page may open, separated by commas. */
  walletSchemes: process.env.EXPO_PUBLIC_WALLET_SCHEMES || 'gojek,gopay,shopeeid,shopeepayid',
  androidStoreUrl: process.env.EXPO_PUBLIC_ANDROID_STORE_URL,
  iosStoreUrl: process.env.EXPO_PUBLIC_IOS_STORE_URL,
} as const;

type Setting = keyof typeof COMMON;

interface ReleaseChannelConfig extends Readonly<Record<Setting, string>> {
  readonly facebookAuthPermissions: readonly string[];
  readonly googleAuthScopes: readonly string[];
  /** The app's page in the Play Store or the App Store, depending on the phone. */
  readonly storeUrl: string;
}

const withFinalSlash = (url: string): string => url.replace(/\/*$/, '/');
const withoutFinalSlash = (url: string): string => url.replace(/\/+$/, '');

const channel = releaseChannel ?? 'dev';
/**
 * The settings of this build's release channel. They replace those in `COMMON`. An over-the-air update can run in the builds
 * of several channels, so `EXPO_PUBLIC_CHANNELS` contains the settings of all channels.
 */
const channelSettings = readJsonFields(readJsonFields(process.env.EXPO_PUBLIC_CHANNELS)[channel]);

function findLocalService(): string | null {
  const given = process.env.EXPO_PUBLIC_LOCAL_SERVICE;
  if (given) return withFinalSlash(given);
  if (COMMON.apiUrl || channelSettings.apiUrl || channel !== 'dev') return null;
  return isBrowser ? withFinalSlash(window.location.origin) : 'http://127.0.0.1:4000/';
}

/**
 * The URL of the local service, which replaces the web API and the vendors' services. It's null if the app uses the real
 * services. If a browser build contains neither a URL of the local service nor one of the web API, the local service is
 * the server from which the page was loaded.
 */
export const localService = findLocalService();

/** Returns the settings for the local service. Environment variables can replace each of them. */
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
  const setting = (name: Setting): string => readText(channelSettings[name]) || COMMON[name] || local[name] || '';
  const settings = Object.fromEntries((Object.keys(COMMON) as Setting[]).map((name) => [name, setting(name)])) as Record<
    Setting,
    string
  >;
  return {
    ...settings,
    apiUrl: withFinalSlash(settings.apiUrl),
    webUrl: withoutFinalSlash(settings.webUrl),
    facebookAuthPermissions: ['public_profile', 'email'],
    googleAuthScopes: ['profile', 'email', 'openid'],
    storeUrl: isIos ? settings.iosStoreUrl : settings.androidStoreUrl,
  };
}

/** The settings of the current release channel. */
export const AppConfig = readConfig();

export const isDevelopment = releaseChannel !== 'prod' && releaseChannel !== 'stagingprod';
