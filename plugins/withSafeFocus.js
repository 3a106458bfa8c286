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
 * When a field on a page that scrolls is pressed, Android looks for the one after it. That ends the app if the page is drawn
 * anew in the same moment: React Native has the mend, but leaves it turned off. All other flags stay as `loadReactNative` sets
 * them.
 */
module.exports = (config) =>
  withMainApplication(
    config,
    edit([
      ['import expo.modules.ApplicationLifecycleDispatcher\n', IMPORTS],
      ['    loadReactNative(this)\n', SAFE_SEARCH],
    ]),
  );
