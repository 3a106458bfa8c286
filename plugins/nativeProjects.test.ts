import { execFile } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';

import { expo } from '../package.json';

const ROOT = join(__dirname, '..');
const FOLDER = mkdtempSync(join(tmpdir(), 'velumo-native-'));

/** Settings of a release that contains all optional parts of the native projects. */
const SETTINGS = {
  EXPO_PUBLIC_API_URL: 'https://api.id/',
  EXPO_PUBLIC_BRANCH_KEY: 'key_live_1',
  EXPO_PUBLIC_CHANNELS: '{ "prod": { "googleAuthIosStandaloneAppClientId": "7.apps.googleusercontent.com" } }',
  EXPO_PUBLIC_FACEBOOK_APP_ID: '1234567890',
  // Has no effect, because the channel has its own id.
  EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID: '6.apps.googleusercontent.com',
  VELUMO_CHANNEL: 'prod',
  VELUMO_FACEBOOK_CLIENT_TOKEN: 'client-token',
  VELUMO_GOOGLE_SERVICES: 'google-services.json',
  VELUMO_LINK_DOMAIN: 'velumo.app.link',
  VELUMO_UPDATES_CERTIFICATE: 'certificate.pem',
  VELUMO_UPDATES_URL: 'https://updates.id/',
};

const MANIFEST = 'android/app/src/main/AndroidManifest.xml';
const ACTIVITY = 'android/app/src/main/java/app/velumo/MainActivity.kt';
const APPLICATION = 'android/app/src/main/java/app/velumo/MainApplication.kt';
const INFO = 'ios/Velumo/Info.plist';
const APP_DELEGATE = 'ios/Velumo/AppDelegate.swift';

/** Texts that each build contains. */
const ALWAYS: [path: string, text: string][] = [
  [MANIFEST, 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY'],
  [ACTIVITY, 'splashScreen.clearOnExitAnimationListener()'],
  [APPLICATION, 'fixFindShadowNodeByTagRaceCondition(): Boolean = true'],
  [APPLICATION, 'NetworkingModule.setCustomClientBuilder'],
  ['android/app/src/main/res/values/styles.xml', '"android:useBoundsForWidth" tools:targetApi="35">false<'],
  ['android/app/src/main/res/values/styles.xml', '"android:forceDarkAllowed" tools:targetApi="29">false<'],
  ['android/gradle.properties', 'MaxMetaspaceSize=1024m'],
  ['android/build.gradle', 'ext.facebookSdkVersion = '],
  [INFO, 'EXExpoAppSceneDelegate'],
];

/** Texts that only a build with `SETTINGS` contains. */
const WITH_SETTINGS: typeof ALWAYS = [
  [MANIFEST, `android:value="${SETTINGS.EXPO_PUBLIC_BRANCH_KEY}"`],
  [MANIFEST, `android:host="${SETTINGS.VELUMO_LINK_DOMAIN}"`],
  [MANIFEST, 'content of certificate.pem'],
  [ACTIVITY, 'RNBranchModule.initSession(intent.data, this)'],
  [ACTIVITY, 'RNBranchModule.onNewIntent(intent)'],
  [APPLICATION, 'RNBranchModule.getAutoInstance(this)'],
  ['android/app/src/main/res/values/strings.xml', SETTINGS.EXPO_PUBLIC_FACEBOOK_APP_ID],
  ['android/app/build.gradle', 'com.google.gms.google-services'],
  [INFO, `<string>${SETTINGS.EXPO_PUBLIC_FACEBOOK_APP_ID}</string>`],
  [INFO, `<string>${SETTINGS.EXPO_PUBLIC_BRANCH_KEY}</string>`],
  [INFO, '<string>com.googleusercontent.apps.7</string>'],
  [APP_DELEGATE, 'RNBranch.initSession('],
  [APP_DELEGATE, 'RNBranch.application('],
  [APP_DELEGATE, 'RNBranch.continue('],
  ['ios/Velumo/Velumo-Bridging-Header.h', '#import <React/RCTBridge.h>\n#import <RNBranch/RNBranch.h>'],
  ['ios/Velumo.xcodeproj/project.pbxproj', 'branch.json in Resources'],
  ['ios/Velumo/Supporting/Expo.plist', 'content of certificate.pem'],
];

type ReadFile = (path: string) => string;

/**
 * Generates the native projects in a temporary copy of this project, as `npx expo prebuild` does. Resolves with a function that
 * reads a generated file. If a plugin fails, rejects with the output of Expo, which contains the plugin's error message.
 */
async function generate(name: string, settings: object): Promise<ReadFile> {
  const copy = join(FOLDER, name);
  for (const path of ['app.config.ts', 'package.json', 'plugins', 'assets/images']) {
    cpSync(join(ROOT, path), join(copy, path), { recursive: true });
  }
  symlinkSync(join(ROOT, 'node_modules'), join(copy, 'node_modules'), 'dir');
  writeFileSync(join(copy, 'certificate.pem'), 'content of certificate.pem');
  writeFileSync(join(copy, 'google-services.json'), '{}');
  // Pass no other variables, because they could contain settings for another build.
  const env: NodeJS.ProcessEnv = { NODE_ENV: 'production', PATH: process.env.PATH, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  const parameters = [join(ROOT, 'node_modules/expo/bin/cli'), 'prebuild', '--no-install'];
  await promisify(execFile)(process.execPath, parameters, { cwd: copy, env: { ...env, CI: '1', ...settings } });
  return (path) => readFileSync(join(copy, path), 'utf8');
}

/** Returns the entries of `texts` whose file contains the text. */
const found = (read: ReadFile, texts: typeof ALWAYS) => texts.filter(([path, text]) => read(path).includes(text));

const entitlements = (read: ReadFile) =>
  Array.from(read('ios/Velumo/Velumo.entitlements').matchAll(/<key>(.*)<\/key>/g), ([, key]) => key);

afterAll(() => rmSync(FOLDER, { recursive: true, force: true }));

test('Expo generates both native projects with the changes of all plugins and settings', async () => {
  const [local, release] = await Promise.all([generate('local', {}), generate('release', SETTINGS)]);
  expect(found(local, ALWAYS)).toEqual(ALWAYS);
  expect(found(release, ALWAYS)).toEqual(ALWAYS);
  expect(found(local, WITH_SETTINGS)).toEqual([]);
  expect(found(release, WITH_SETTINGS)).toEqual(WITH_SETTINGS);
  // With entitlements, builds for the local service would need a signing certificate or a paid developer account.
  expect(entitlements(local)).toEqual([]);
  expect(entitlements(release).sort()).toEqual([
    'aps-environment',
    'com.apple.developer.applesignin',
    'com.apple.developer.associated-domains',
  ]);
});

/** Expo delivers many packages already compiled. Changes of their source files have no effect, unless the app compiles them. */
function isPrecompiled(name: string, platform: string): boolean {
  const contains = (folder: string) => existsSync(join(ROOT, 'node_modules', name, folder));
  if (platform === 'ios') return contains('prebuilds');
  return contains('local-maven-repo') && !expo.autolinking.android.buildFromSource.includes(name);
}

test('no patch changes native code that the app does not compile', () => {
  const patches = readdirSync(join(ROOT, 'patches')).map((file) => readFileSync(join(ROOT, 'patches', file), 'utf8'));
  const files = patches.join('').matchAll(/^\+\+\+ b\/node_modules\/((?:@[^/]+\/)?[^/]+)\/(android|ios)\/.*/gm);
  const ignored = Array.from(files).filter(([, name = '', platform = '']) => isPrecompiled(name, platform));
  expect(ignored.map(([file]) => file)).toEqual([]);
});
