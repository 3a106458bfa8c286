import type { ExpoConfig } from 'expo/config';

/**
 * The native side of the app. What differs between deployments of the service comes from the environment of the
 * build (see README, "Against a real service").
 */
const config: ExpoConfig = {
  name: 'Velumo',
  slug: 'velumo',
  version: '1.0.0',
  scheme: 'velumo',
  orientation: 'portrait',
  icon: './assets/images/icon.png',
  userInterfaceStyle: 'light',
  // The number that the service's minimum version is compared with.
  runtimeVersion: '40.0.0',
  ios: { bundleIdentifier: 'app.velumo', usesAppleSignIn: true, supportsTablet: false },
  android: {
    package: 'app.velumo',
    adaptiveIcon: { foregroundImage: './assets/images/iconForeground.png', backgroundColor: '#f9253a' },
  },
  web: { bundler: 'metro', output: 'single' },
  updates: {
    url: process.env.VELUMO_UPDATES_URL ?? 'https://updates.example.com/manifest',
    checkAutomatically: 'NEVER',
    requestHeaders: { 'expo-channel-name': process.env.VELUMO_CHANNEL ?? 'dev' },
  },
  plugins: [
    'expo-sqlite',
    'expo-audio',
    'expo-video',
    'expo-notifications',
    'expo-image-picker',
    'expo-localization',
    'expo-apple-authentication',
    'expo-web-browser',
    'expo-font',
    'expo-asset',
    ['expo-splash-screen', { image: './assets/images/icon.png', imageWidth: 200 }],
  ],
};

export default config;
