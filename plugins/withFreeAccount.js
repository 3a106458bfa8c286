const { withEntitlementsPlist } = require('expo/config-plugins');

const PAID = ['aps-environment', 'com.apple.developer.applesignin', 'com.apple.developer.associated-domains'];

/**
 * Removes the capabilities for which Apple requires a paid developer account: push notifications, sign-in with Apple, and
 * links that open the app. With one of the last two, `npx expo run:ios` would need a signing certificate even for the
 * simulator.
 *
 * This must be the first plugin in `app.config.ts`, because Expo applies the changes of the first plugin last.
 */
module.exports = (config) =>
  withEntitlementsPlist(config, (ios) => {
    for (const name of PAID) delete ios.modResults[name];
    return ios;
  });
