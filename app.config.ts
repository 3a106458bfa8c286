import type { ExpoConfig } from 'expo/config';

const FACEBOOK_APP_ID = process.env.EXPO_PUBLIC_FACEBOOK_APP_ID;
const GOOGLE_IOS_CLIENT_ID = process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID;
const BRANCH_KEY = process.env.EXPO_PUBLIC_BRANCH_KEY;
/** The link service's domain, such as "name.app.link": its addresses open the app. */
const LINK_DOMAIN = process.env.VELUMO_LINK_DOMAIN;

/** The public half of the key that signs updates over the air: a PEM file, its path seen from here. */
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
    // Told below.
  }
  throw new Error('EXPO_PUBLIC_CHANNELS has to be JSON with a record for each channel: {"prod": {"apiUrl": "https://…/"}}.');
}

function checkChannel(setting: string, name: string): void {
  if (!CHANNELS.includes(name)) throw new Error(`${setting} names the channel "${name}", which isn't one of ${CHANNELS.join(', ')}.`);
}

/** Stops a build that would talk to no service, or to the local one where another was meant. */
function checkRelease(channel: string): void {
  const given = process.env.EXPO_PUBLIC_CHANNELS;
  checkChannel('VELUMO_CHANNEL', channel);
  const channels = given ? readChannels(given) : {};
  for (const name of Object.keys(channels)) checkChannel('EXPO_PUBLIC_CHANNELS', name);
  const own = channels[channel];
  const url = (isRecord(own) && own.apiUrl) || process.env.EXPO_PUBLIC_API_URL;
  const hasUrl = typeof url === 'string' && url.trim() !== '';
  if (!hasUrl && (channel !== 'dev' || given)) {
    throw new Error(
      `The channel "${channel}" has no API address: set EXPO_PUBLIC_API_URL or its "apiUrl" in EXPO_PUBLIC_CHANNELS, ` +
        'or choose another channel with VELUMO_CHANNEL.',
    );
  }
}

checkRelease(CHANNEL ?? 'dev');

/** Goes up with every build that a store gets. */
const BUILD = 1;

const plugin = (name: string, options: object): [string, object] => [name, options];

/**
 * The native side of the app. What differs between deployments of the service comes from the environment of the
 * build (see README, "Against a real service").
 */
const config: ExpoConfig = {
  name: 'Velumo',
  slug: 'velumo',
  description: 'Velumo',
  version: '1.0.0',
  scheme: 'velumo',
  orientation: 'portrait',
  icon: './assets/images/icon.png',
  // On Android that is expo-system-ui's work, which nothing imports.
  userInterfaceStyle: 'light',
  // The first number is compared with the service's minimum version. The last one goes up with every change of the native
  // side (a library, a patch, a plugin): updates over the air reach only the stores' builds with the same three.
  runtimeVersion: '40.0.0',
  extra: { build: BUILD, channel: CHANNEL },
  ios: {
    buildNumber: String(BUILD),
    bundleIdentifier: 'app.velumo',
    usesAppleSignIn: true,
    supportsTablet: false,
    // It encrypts with nothing but https: the App Store needs no papers for that, and would ask at every upload.
    config: { usesNonExemptEncryption: false },
    associatedDomains: LINK_DOMAIN ? [`applinks:${LINK_DOMAIN}`] : [],
    infoPlist: {
      // Otherwise iOS and the App Store take the app for an English one.
      CFBundleDevelopmentRegion: 'id',
      CFBundleLocalizations: ['id'],
      // Videos that fill the screen lie on their side; everything else is held upright by expo-screen-orientation.
      UISupportedInterfaceOrientations: [
        'UIInterfaceOrientationPortrait', 'UIInterfaceOrientationLandscapeLeft', 'UIInterfaceOrientationLandscapeRight',
      ],
      // A web page may ask for a video. iPhones record it with sound, and end an app that doesn't say what for.
      NSMicrophoneUsageDescription: 'Velumo memerlukan akses ke mikrofon agar kamu bisa merekam video untuk halaman web yang memintanya.',
    },
  },
  android: {
    package: 'app.velumo',
    versionCode: BUILD,
    // A backup from before a sign-out would sign that member in again, on whichever phone it is restored.
    allowBackup: false,
    adaptiveIcon: { foregroundImage: './assets/images/iconForeground.png', backgroundColor: '#f9253a' },
    // Firebase's file of the deployment: without it Android delivers no push notifications.
    googleServicesFile: process.env.VELUMO_GOOGLE_SERVICES,
    // Libraries ask for more than the app uses.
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
  // Unsigned code is never taken: without a certificate the app runs what it was built with.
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
    './plugins/withUprightTablets',
    './plugins/withLaunchScreen',
    './plugins/withThemeItems',
    './plugins/withSafeFocus',
    // Without it, what Xcode 27 builds ends at its start.
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    'expo-sqlite',
    // The podcast goes on while the phone is locked. Nothing is ever recorded.
    ['expo-audio', { enableBackgroundPlayback: true, recordAudioAndroid: false }],
    ['expo-video', { supportsBackgroundPlayback: false, supportsPictureInPicture: false }],
    // Android draws the sign in the colour: only its outline counts.
    ['expo-notifications', { icon: './assets/images/notificationSign.png', color: '#ff651f' }],
    [
      'expo-image-picker',
      {
        photosPermission: 'Velumo memerlukan akses ke fotomu agar kamu bisa memilih foto untuk profil, postingan, dan karyamu.',
        cameraPermission: 'Velumo memerlukan akses ke kamera agar kamu bisa mengambil foto untuk profil, postingan, dan karyamu.',
      },
    ],
    [
      'expo-media-library',
      {
        photosPermission: 'Velumo memerlukan akses ke galerimu agar kamu bisa menyimpan foto ke album Velumo.',
        savePhotosPermission: 'Velumo memerlukan izin untuk menyimpan foto ke galerimu.',
        // Photos are chosen in the system's own picker, and the album is only written to.
        granularPermissions: [],
        // Whoever allows selected photos only would be asked in every run whether to select others. The picker has them all.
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
            clientToken: process.env.VELUMO_FACEBOOK_CLIENT_TOKEN ?? '',
            displayName: 'Velumo',
            scheme: `fb${FACEBOOK_APP_ID}`,
            isAutoInitEnabled: false,
            autoLogAppEventsEnabled: false,
            advertiserIDCollectionEnabled: false,
          }),
        ]
      : []),
    // The client id read backwards, as Google's console shows it.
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
