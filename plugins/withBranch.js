const {
  AndroidConfig,
  IOSConfig,
  withAndroidManifest,
  withAppDelegate,
  withDangerousMod,
  withInfoPlist,
  withMainActivity,
  withMainApplication,
  withXcodeProject,
} = require('expo/config-plugins');
const { readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const edit = require('./edit');
const readKotlin = require('./readKotlin');

const activity = readKotlin(require.resolve('./branch/MainActivity.kt'), '  ');

/**
 * Adds the native code for `react-native-branch`, because this library of the link service Branch has no Expo plugin of its
 * own. The code tells the library about every start of the app and every opened link.
 */
module.exports = function withBranch(config, { key }) {
  config = withAndroidManifest(config, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(application, 'io.branch.sdk.BranchKey', key);
    return android;
  });
  config = withMainApplication(
    config,
    edit([
      ['import expo.modules.ApplicationLifecycleDispatcher\n', 'import io.branch.rnbranch.RNBranchModule\n'],
      ['    loadReactNative(this)\n', '    RNBranchModule.getAutoInstance(this)\n'],
    ]),
  );
  config = withMainActivity(
    config,
    edit([
      ['import android.os.Bundle\n', activity.imports],
      ['class MainActivity : ReactActivity() {\n', `\n${activity.code}`],
    ]),
  );

  config = withInfoPlist(config, (ios) => {
    ios.modResults.branch_key = { live: key };
    return ios;
  });
  config = withAppDelegate(
    config,
    edit([
      ['    reactNativeFactory = factory\n', '    RNBranch.initSession(launchOptions: launchOptions, isReferrable: true)\n'],
      [
        '    options: [UIApplication.OpenURLOptionsKey: Any] = [:]\n  ) -> Bool {\n',
        '    if RNBranch.application(app, open: url, options: options) { return true }\n',
      ],
      [
        '    restorationHandler: @escaping ([UIUserActivityRestoring]?) -> Void\n  ) -> Bool {\n',
        '    if RNBranch.continue(userActivity) { return true }\n',
      ],
    ]),
  );
  // On iOS, a link that starts the app would be lost, because the native module that receives links is loaded only when
  // JavaScript first uses it. With this setting, Branch keeps the link until `core/platform/links.ts` calls
  // `notifyNativeToInit`.
  config = withXcodeProject(config, (ios) => {
    const { platformProjectRoot, projectName } = ios.modRequest;
    const filepath = `${projectName}/branch.json`;
    writeFileSync(join(platformProjectRoot, filepath), '{ "deferInitForPluginRuntime": true }\n');
    IOSConfig.XcodeUtils.addResourceFileToGroup({ filepath, groupName: projectName, project: ios.modResults, isBuildFile: true });
    return ios;
  });
  // `react-native-branch` is written in Objective-C. The app's Swift code can use it only through this header.
  return withDangerousMod(config, [
    'ios',
    (ios) => {
      const { platformProjectRoot, projectName } = ios.modRequest;
      const header = join(platformProjectRoot, projectName, `${projectName}-Bridging-Header.h`);
      const source = readFileSync(header, 'utf8');
      // Without `RCTBridge.h`, Swift may not find the type `RCTBridge`, which AppDelegate.swift uses.
      const line = '#import <React/RCTBridge.h>\n#import <RNBranch/RNBranch.h>\n';
      if (!source.includes(line)) writeFileSync(header, `${source}${line}`);
      return ios;
    },
  ]);
};
