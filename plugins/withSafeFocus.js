const { withMainApplication } = require('expo/config-plugins');

const edit = require('./edit');

const FLAGS = 'com.facebook.react.internal.featureflags';
const IMPORTS = `import ${FLAGS}.ReactNativeFeatureFlags
import ${FLAGS}.ReactNativeNewArchitectureFeatureFlagsDefaults
`;
const SAFE_SEARCH = `    ReactNativeFeatureFlags.dangerouslyForceOverride(object : ReactNativeNewArchitectureFeatureFlagsDefaults() {
      override fun fixFindShadowNodeByTagRaceCondition(): Boolean = true
    })
`;

/**
 * Turns on a fix for a crash on Android. When a member presses a text field on a page that scrolls, Android searches for the
 * next field. If React Native updates the page at the same moment, the app crashes.
 *
 * React Native has a fix for this, but leaves it turned off. All other feature flags keep the values that `loadReactNative`
 * sets.
 */
module.exports = (config) =>
  withMainApplication(
    config,
    edit([
      ['import expo.modules.ApplicationLifecycleDispatcher\n', IMPORTS],
      ['    loadReactNative(this)\n', SAFE_SEARCH],
    ]),
  );
