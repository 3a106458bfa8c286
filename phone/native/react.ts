import type { Os, System } from '../system';

import { animatedModule } from './animations';
import { linkModules } from './links';
import { eventEmitterMethods, nothing } from './moduleDefaults';
import { networkModules } from './network';

const VERSION = { major: 0, minor: 86, patch: 3, prerelease: null };

/** Optional native modules that libraries look for. The app contains them neither on Android nor on iOS. */
const MISSING_MODULES = [
  'EXDevLauncher',
  'ExpoGo',
  'ExpoObserve',
  'FrameRateLogger',
  'NativeUnimoduleProxy',
  'PlatformLocalStorage',
  'RNC_AsyncSQLiteDBStorage',
  'RNVectorIconsManager',
  'RNVectorIconsModule',
];

type WriteCallback = (errors: { message: string }[] | null) => void;

/**
 * Simulates the native modules of React Native and of libraries that aren't Expo's. Each simulated module behaves like the
 * real Java or Objective-C code when no error occurs.
 */
export function reactModules(phone: System) {
  const { insets, isAndroid, deviceStorage, options, window } = phone;
  const { keyValues } = deviceStorage;
  const respondWith =
    <T>(value: T) =>
    (callback: (value: T) => void) =>
      phone.later(() => callback(value));
  /** Changes the key-value store. If the phone's storage is full, reports the error of Android's database instead. */
  const write = (callback: WriteCallback, change: () => void) => {
    if (!options.isStorageFull) change();
    phone.later(() => callback(options.isStorageFull ? [{ message: 'database or disk is full (code 13 SQLITE_FULL)' }] : null));
  };
  const constants = (values: object) => ({ getConstants: () => values });
  const isOn = (name: string) => Boolean(options.hasScreenReader) && /TouchExploration|VoiceOver/.test(name);
  const flags = (names: readonly string[]) => Object.fromEntries(names.map((name) => [name, respondWith(isOn(name))]));

  const { width, height, scale } = window;
  const points = { width, height, scale, fontScale: 1 };
  const pixels = { ...points, width: width * scale, height: height * scale, densityDpi: 160 * scale };
  const size = isAndroid ? { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels } : { window: points, screen: points };

  let dismissAlert: (() => void) | undefined;
  const logAlert = (title: string) => void phone.requestLog.push(`the alert "${title}" opens`);

  const links = linkModules(phone);
  const network = networkModules(phone);

  const shared = {
    AppState: {
      ...constants({ initialAppState: 'active' }),
      ...eventEmitterMethods,
      getCurrentAppState: respondWith({ app_state: 'active' }),
    },
    Appearance: eventEmitterMethods,
    DeviceInfo: constants({ Dimensions: size, isEdgeToEdge: isAndroid }),
    ExceptionsManager: {
      reportException: ({ message, stack }: { message: string; stack: { methodName: string; lineNumber: number }[] }) =>
        phone.addProblem(`the app throws "${message.split('\n')[0]}" in ${stack[0]?.methodName}, line ${stack[0]?.lineNumber}`),
    },
    I18nManager: constants({ doLeftAndRightSwapInRTL: true, isRTL: false, localeIdentifier: 'id_ID' }),
    ImageLoader: {},
    // These feature flags turn on React Native's New Architecture, as in every new app.
    NativeReactNativeFeatureFlagsCxx: Object.fromEntries(
      ['BridgelessArchitecture', 'FabricRenderer']
        .map((name) => [`enable${name}`, () => true])
        .concat(
          ['NativeViewConfigsInBridgelessMode', 'TurboModuleInterop', 'TurboModules'].map((name) => [`use${name}`, () => true]),
        ),
    ),
    SourceCode: constants({ scriptURL: isAndroid ? 'assets://index.android.bundle' : 'file:///Velumo.app/main.jsbundle' }),
    StatusBarManager: {
      ...constants({ HEIGHT: insets.top, DEFAULT_BACKGROUND_COLOR: '#000000' }),
      ...eventEmitterMethods,
      getHeight: respondWith({ height: insets.top }),
      setColor: nothing,
      setTranslucent: nothing,
      setHidden: nothing,
      setNetworkActivityIndicatorVisible: nothing,
      setStyle: (style: string) => void (phone.statusBarStyle = style),
    },

    AmplitudeReactNative: {
      removeLegacyEvent: nothing,
      getApplicationContext: () =>
        phone.promise(() => ({ version: '1.0.0', platform: isAndroid ? 'Android' : 'iOS', language: 'in', country: 'ID' })),
      getLegacySessionData: () => phone.promise(() => ({})),
      getLegacyEvents: () => phone.promise(() => []),
    },
    AmplitudeReactNativeConnectivity: {
      ...eventEmitterMethods,
      getNetworkConnectivityStatus: () => phone.promise(() => ({ isConnected: true })),
    },
    RNCAsyncStorage: {
      multiGet: (keys: string[], callback: (error: null, pairs: unknown) => void) =>
        phone.later(() =>
          callback(
            null,
            keys.map((key) => [key, keyValues.get(key) ?? null]),
          ),
        ),
      multiSet: (pairs: [string, string][], callback: WriteCallback) =>
        write(callback, () => pairs.forEach(([key, value]) => keyValues.set(key, value))),
      multiRemove: (keys: string[], callback: WriteCallback) =>
        write(callback, () => keys.forEach((key) => keyValues.delete(key))),
      getAllKeys: (callback: (error: null, keys: string[]) => void) => phone.later(() => callback(null, [...keyValues.keys()])),
    },
    // As on real phones, only Android reports `isInternetReachable`. See ConnectivityReceiver.java for Android, and
    // RNCNetInfo.mm for iOS, both in @react-native-community/netinfo.
    RNCNetInfo: {
      ...eventEmitterMethods,
      configure: nothing,
      getCurrentState: () =>
        phone.promise(() => ({
          type: 'wifi',
          isConnected: true,
          details: null,
          ...(isAndroid && { isInternetReachable: true }),
        })),
    },
    RNCSafeAreaContext: constants({ initialWindowMetrics: { insets, frame: { x: 0, y: 0, width, height } } }),
    RNCWebViewModule: { shouldStartLoadWithLockIdentifier: nothing },
    RNSModule: {},
    ...network.modules,
    ...links.modules,
  };

  const own: Record<Os, Record<string, object>> = {
    android: {
      AccessibilityInfo: {
        ...flags(
          ['ReduceMotion', 'TouchExploration', 'AccessibilityService', 'InvertColors', 'HighTextContrast', 'Grayscale'].map(
            (name) => `is${name}Enabled`,
          ),
        ),
        announceForAccessibility: nothing,
        setAccessibilityFocus: nothing,
      },
      DeviceEventManager: { invokeDefaultBackPressHandler: () => phone.later(() => phone.leaveWithBack()) },
      DialogManagerAndroid: {
        ...constants({
          buttonClicked: 'buttonClicked',
          dismissed: 'dismissed',
          buttonPositive: -1,
          buttonNegative: -2,
          buttonNeutral: -3,
        }),
        // On Android, a new alert closes the previous one (DialogModule.kt). On iOS, it opens in front of the previous one.
        showAlert: ({ title }: { title: string }, _onError: unknown, onAction: (action: string) => void) => {
          dismissAlert?.();
          dismissAlert = () => phone.later(() => onAction('dismissed'));
          logAlert(title);
        },
      },
      HeadlessJsTaskSupport: { notifyTaskFinished: nothing },
      IntentAndroid: {},
      NativeAnimatedModule: animatedModule(phone),
      PlatformConstants: constants({
        isTesting: false,
        reactNativeVersion: VERSION,
        Version: 34,
        Release: '14',
        Serial: 'unknown',
        Fingerprint: 'phone',
        Model: 'Phone',
        uiMode: 'normal',
        Brand: 'Phone',
        Manufacturer: 'Phone',
      }),
      SoundManager: { playTouchSound: nothing },
      ToastAndroid: {
        ...constants({ SHORT: 0, LONG: 1, TOP: 49, BOTTOM: 81, CENTER: 17 }),
        show: nothing,
        showWithGravity: nothing,
      },
    },
    ios: {
      AccessibilityManager: {
        ...flags(
          [
            'ReduceMotion',
            'VoiceOver',
            'PrefersCrossFadeTransitions',
            'BoldText',
            'Grayscale',
            'InvertColors',
            'ReduceTransparency',
            'DarkerSystemColors',
          ].map((name) => `getCurrent${name}State`),
        ),
        announceForAccessibilityWithOptions: (words: string) => void phone.requestLog.push(`says ${words}`),
        setAccessibilityFocus: nothing,
      },
      AlertManager: { alertWithArgs: ({ title }: { title: string }) => logAlert(title) },
      KeyboardObserver: eventEmitterMethods,
      ModalManager: eventEmitterMethods,
      LinkingManager: eventEmitterMethods,
      NativeAnimatedTurboModule: animatedModule(phone),
      PlatformConstants: constants({
        isTesting: false,
        reactNativeVersion: VERSION,
        forceTouchAvailable: false,
        osVersion: '18.1',
        systemName: 'iOS',
        interfaceIdiom: 'phone',
        isMacCatalyst: false,
      }),
    },
  };

  const missing = Object.fromEntries(
    [...MISSING_MODULES, ...Object.keys({ ...own.android, ...own.ios })].map((name) => [name, null]),
  );
  return { links, network, modules: { ...missing, ...shared, ...own[phone.os] } };
}
