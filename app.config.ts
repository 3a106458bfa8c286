import type { ExpoConfig } from 'expo/config';

import type { AppConfig } from './core/platform/appConfig';

const FACEBOOK_CLIENT_TOKEN = process.env.VELUMO_FACEBOOK_CLIENT_TOKEN;
const BRANCH_KEY = process.env.EXPO_PUBLIC_BRANCH_KEY;
/** The domain of the link service, for example "name.app.link". Links to this domain open the app. */
const LINK_DOMAIN = process.env.VELUMO_LINK_DOMAIN;

/**
 * The path of the certificate (a PEM file) with which the app checks the signature of over-the-air updates. The path is
 * relative to this folder.
 */
const UPDATES_CERTIFICATE = process.env.VELUMO_UPDATES_CERTIFICATE;
const CHANNEL = process.env.VELUMO_CHANNEL || undefined;

const CHANNELS = ['dev', 'stagingdev', 'stagingfeature', 'stagingprod', 'prod'];

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function readChannels(text: string): Record<string, unknown> {
  try {
    const channels: unknown = JSON.parse(text);
    if (isRecord(channels)) return channels;
  } catch {
    // Ignore this error, because the one below explains how to correct the setting.
  }
  throw new Error(
    'EXPO_PUBLIC_CHANNELS has to be JSON with an object for each channel, for example {"prod": {"apiUrl": "https://…/"}}.',
  );
}

function checkChannel(setting: string, name: string): void {
  if (!CHANNELS.includes(name))
    throw new Error(`${setting} names the channel "${name}", which isn't one of ${CHANNELS.join(', ')}.`);
}

/**
 * Returns the settings that `EXPO_PUBLIC_CHANNELS` contains for this channel. Stops the build if the channel is unknown or has
 * no API URL. Without this check, a release could contain no URL, or the URL of the local service. Only a build for the local
 * service needs no API URL: its channel is "dev", and `EXPO_PUBLIC_CHANNELS` isn't set.
 */
function readChannelSettings(channel: string): Record<string, unknown> {
  const channelsText = process.env.EXPO_PUBLIC_CHANNELS;
  checkChannel('VELUMO_CHANNEL', channel);
  const channels = channelsText ? readChannels(channelsText) : {};
  for (const name of Object.keys(channels)) checkChannel('EXPO_PUBLIC_CHANNELS', name);
  const settings = isRecord(channels[channel]) ? channels[channel] : {};
  const url = settings.apiUrl || process.env.EXPO_PUBLIC_API_URL;
  const hasUrl = typeof url === 'string' && url.trim() !== '';
  if (!hasUrl && (channel !== 'dev' || channelsText)) {
    throw new Error(
      `The channel "${channel}" has no API URL. Set EXPO_PUBLIC_API_URL, or the "apiUrl" of this channel in ` +
        'EXPO_PUBLIC_CHANNELS, or choose another channel with VELUMO_CHANNEL.',
    );
  }
  return settings;
}

const channelSettings = readChannelSettings(CHANNEL ?? 'dev');

/**
 * Returns the channel's own setting, or `common` if it has none. `AppConfig` does the same in the running app. The native
 * projects must contain the same ids. Otherwise, the libraries of Facebook and Google crash the app when somebody signs in.
 */
const setting = (name: keyof typeof AppConfig, common = ''): string => String(channelSettings[name] || common);

const FACEBOOK_APP_ID = setting('facebookAuthAppId', process.env.EXPO_PUBLIC_FACEBOOK_APP_ID);
const GOOGLE_IOS_CLIENT_ID = setting('googleAuthIosStandaloneAppClientId', process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID);

if (FACEBOOK_APP_ID && !FACEBOOK_CLIENT_TOKEN) {
  throw new Error("The sign-in with Facebook doesn't work without a client token. Set VELUMO_FACEBOOK_CLIENT_TOKEN.");
}

const USES_LOCAL_SERVICE = !process.env.EXPO_PUBLIC_API_URL && !process.env.EXPO_PUBLIC_CHANNELS;

/** Increase this number for every build that is sent to the App Store or Google Play. */
const BUILD = 1;

const plugin = (name: string, options: object): [string, object] => [name, options];

/**
 * The configuration of the native apps. Values that differ between deployments of the service come from environment
 * variables (see docs/service.md).
 */
const config: ExpoConfig = {
  name: 'Velumo',
  slug: 'velumo',
  description: 'Velumo',
  version: '1.0.0',
  scheme: 'velumo',
  orientation: 'portrait',
  icon: './assets/images/icon.png',
  // On Android, this setting only works because expo-system-ui is installed, although no file imports it.
  userInterfaceStyle: 'light',
  // The app compares the first number with the minimum version that the service requires. Increase the last number with
  // every change of the native side: a library, a patch or a plugin. Updates over the air only reach builds with exactly the
  // same version.
  runtimeVersion: '40.0.0',
  extra: { build: BUILD, channel: CHANNEL },
  ios: {
    buildNumber: String(BUILD),
    bundleIdentifier: 'app.velumo',
    usesAppleSignIn: true,
    supportsTablet: false,
    // The app uses no encryption except HTTPS, for which the App Store requires no documents. Without this setting, the App
    // Store would ask about encryption at every upload.
    config: { usesNonExemptEncryption: false },
    associatedDomains: LINK_DOMAIN ? [`applinks:${LINK_DOMAIN}`] : [],
    infoPlist: {
      // Without these two settings, iOS and the App Store would treat English as the language of the app.
      CFBundleDevelopmentRegion: 'id',
      CFBundleLocalizations: ['id'],
      // Full-screen videos need the landscape orientation. expo-screen-orientation keeps all other screens in portrait.
      UISupportedInterfaceOrientations: [
        'UIInterfaceOrientationPortrait',
        'UIInterfaceOrientationLandscapeLeft',
        'UIInterfaceOrientationLandscapeRight',
      ],
      // A web page in the app may ask the member to record a video, and iOS records it with sound. Without this explanation
      // for the member, iOS would end the app at that moment.
      NSMicrophoneUsageDescription:
        'Velumo memerlukan akses ke mikrofon agar kamu bisa merekam video untuk halaman web yang memintanya.',
    },
  },
  android: {
    package: 'app.velumo',
    versionCode: BUILD,
    // A backup would contain the data that keeps a member signed in. So restoring an old backup could sign in a member who
    // has signed out since then.
    allowBackup: false,
    adaptiveIcon: { foregroundImage: './assets/images/iconForeground.png', backgroundColor: '#f9253a' },
    // The path of this deployment's Firebase configuration file. Without it, Android delivers no push notifications.
    googleServicesFile: process.env.VELUMO_GOOGLE_SERVICES,
    // Permissions that libraries request, but that the app doesn't need.
    blockedPermissions: [
      'android.permission.RECORD_AUDIO',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_MEDIA_AUDIO',
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.READ_MEDIA_VIDEO',
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
    ],
    intentFilters: LINK_DOMAIN
      ? [{ action: 'VIEW', autoVerify: true, data: [{ scheme: 'https', host: LINK_DOMAIN }], category: ['BROWSABLE', 'DEFAULT'] }]
      : [],
  },
  web: { bundler: 'metro', output: 'single', lang: 'id', favicon: './assets/images/favicon.png' },
  // The app never installs unsigned updates. So without a certificate, updates are turned off.
  updates: UPDATES_CERTIFICATE
    ? {
        url: process.env.VELUMO_UPDATES_URL,
        checkAutomatically: 'NEVER',
        requestHeaders: { 'expo-channel-name': CHANNEL ?? 'dev' },
        codeSigningCertificate: UPDATES_CERTIFICATE,
        codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
      }
    : { enabled: false },
  plugins: [
    ...(USES_LOCAL_SERVICE ? ['./plugins/withFreeAccount'] : []),
    './plugins/withUprightTablets',
    './plugins/withLaunchScreen',
    './plugins/withThemeItems',
    './plugins/withSafeFocus',
    './plugins/withReliableRequests',
    './plugins/withGradleSettings',
    // Without this setting, an app that was built with Xcode 27 crashes when it starts.
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    'expo-sqlite',
    // Background playback lets podcasts continue while the phone is locked. On Android, the app needs no permission to record
    // audio, because it never records any.
    ['expo-audio', { enableBackgroundPlayback: true, recordAudioAndroid: false }],
    ['expo-video', { supportsBackgroundPlayback: false, supportsPictureInPicture: false }],
    // Android uses only the shape of this icon, and fills it with `color`.
    ['expo-notifications', { icon: './assets/images/notificationIcon.png', color: '#ff651f' }],
    [
      'expo-image-picker',
      {
        cameraPermission: 'Velumo memerlukan akses ke kamera agar kamu bisa mengambil foto untuk profil, postingan, dan karyamu.',
      },
    ],
    [
      'expo-media-library',
      {
        photosPermission: 'Velumo memerlukan akses ke galerimu agar kamu bisa menyimpan foto ke album Velumo.',
        savePhotosPermission: 'Velumo memerlukan izin untuk menyimpan foto ke galerimu.',
        // On Android, the app needs no permission to read photos. Members choose photos in the system's own picker, and the
        // app itself only adds photos to the album "Velumo".
        granularPermissions: [],
        // Without this setting, iOS would ask members who have allowed only selected photos to select more of them, at every
        // start of the app. This isn't necessary, because the system's picker shows all photos anyway.
        preventAutomaticLimitedAccessAlert: true,
      },
    ],
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
    [
      'expo-tracking-transparency',
      { userTrackingPermission: 'Izinkan agar Velumo bisa menampilkan penawaran yang sesuai dengan minat musikmu.' },
    ],
    'expo-apple-authentication',
    '@react-native-community/datetimepicker',
    'expo-font',
    'expo-asset',
    ['expo-splash-screen', { image: './assets/images/icon.png', imageWidth: 200 }],
    ...(FACEBOOK_APP_ID
      ? [
          plugin('react-native-fbsdk-next', {
            appID: FACEBOOK_APP_ID,
            clientToken: FACEBOOK_CLIENT_TOKEN,
            displayName: 'Velumo',
            scheme: `fb${FACEBOOK_APP_ID}`,
            isAutoInitEnabled: false,
            autoLogAppEventsEnabled: false,
            advertiserIDCollectionEnabled: false,
          }),
        ]
      : []),
    // Google opens the app with this URL scheme after the sign-in. It is the client id with its parts in reverse order.
    ...(GOOGLE_IOS_CLIENT_ID
      ? [
          plugin('@react-native-google-signin/google-signin', {
            iosUrlScheme: GOOGLE_IOS_CLIENT_ID.split('.').reverse().join('.'),
          }),
        ]
      : []),
    ...(BRANCH_KEY ? [plugin('./plugins/withBranch', { key: BRANCH_KEY })] : []),
  ],
};

export default config;
