import { createHash, randomUUID } from 'node:crypto';

import appConfig from '../../app.config';
import type { System } from '../system';

import { grantedPermission, nothing } from './moduleDefaults';

const done = async () => undefined;
const allowed = async () => grantedPermission;

/** Simulates Expo's native modules for the device itself, such as secure storage, fonts and the splash screen. */
export function deviceModules(phone: System) {
  const { insets, isAndroid, deviceStorage, options } = phone;
  const { keyValues } = deviceStorage;
  const fonts: string[] = [];
  return {
    ExpoSecureStore: {
      getValueWithKeySync: (key: string) => keyValues.get(`secure ${key}`) ?? null,
      setValueWithKeySync: (value: string, key: string) => {
        if (options.hasBrokenKeychain)
          throw phone.createError('ERR_SECURESTORE_ENCRYPT_FAILURE', 'Could not encrypt the value for SecureStore');
        keyValues.set(`secure ${key}`, value);
      },
    },
    ExponentConstants: {
      sessionId: randomUUID(),
      executionEnvironment: 'bare',
      statusBarHeight: insets.top,
      deviceName: 'Phone',
      systemFonts: [],
      manifest: isAndroid ? JSON.stringify(appConfig) : appConfig,
      platform: isAndroid
        ? { android: {} }
        : { ios: { buildNumber: '1', model: 'iPhone 15 Pro', userInterfaceIdiom: 'handset' } },
    },
    // Without `options.update`, updates are turned off, as in a build without an updates certificate. The values are then
    // those of the class `DisabledUpdatesController` in expo-updates.
    ExpoUpdates: {
      isEmergencyLaunch: false,
      isEmbeddedLaunch: false,
      isEnabled: Boolean(options.update),
      isUsingEmbeddedAssets: true,
      runtimeVersion: '',
      channel: '',
      checkAutomatically: 'NEVER',
      localAssets: {},
      initialContext: { isUpdateAvailable: false, isUpdatePending: false, restartCount: 0 },
      checkForUpdateAsync: async () => ({ isAvailable: true, manifest: {} }),
      fetchUpdateAsync: () => options.update,
      reload: async () => void phone.requestLog.push('the code restarts'),
    },
    ExpoAsset: {
      downloadAsync: async (_uri: string, hash: string, type: string) => `${deviceStorage.folder}ExponentAsset-${hash}.${type}`,
    },
    ExpoFontLoader: { getLoadedFonts: () => fonts, loadAsync: async (name: string) => void fonts.push(name) },
    // Signs in the member 812. Apple only sends the e-mail address and the name at the first sign-in.
    ExpoAppleAuthentication: {
      requestAsync: async () => ({
        user: 'apple-812',
        email: null,
        fullName: null,
        authorizationCode: 'code',
        identityToken: `head.${btoa('{}')}.signature`,
      }),
    },
    ExpoSplashScreen: {
      preventAutoHideAsync: done,
      internalPreventAutoHideAsync: done,
      setOptions: nothing,
      hide: nothing,
      hideAsync: done,
    },
    ExpoApplication: {
      applicationName: 'Velumo',
      applicationId: 'app.velumo',
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
    },
    ExpoDevice: { isDevice: true, brand: 'Phone', modelName: 'Phone', osName: isAndroid ? 'Android' : 'iOS', osVersion: '18' },
    ExpoCrypto: {
      randomUUID,
      digestStringAsync: async (_algorithm: string, text: string) => createHash('sha256').update(text).digest('hex'),
    },
    ExpoScreenOrientation: { lockAsync: done },
    ExpoStoreReview: { isAvailableAsync: async () => false },
    ExpoSystemUI: { setBackgroundColorAsync: done },
    ExpoTrackingTransparency: { getAdvertisingId: randomUUID, requestPermissionsAsync: allowed, getPermissionsAsync: allowed },
    ExpoKeepAwake: { activate: done, deactivate: done },
  };
}
