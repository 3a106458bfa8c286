const { withEntitlementsPlist } = require('expo/config-plugins');

const PAID = ['aps-environment', 'com.apple.developer.applesignin', 'com.apple.developer.associated-domains'];

/**
 * Removes push notifications, sign-in with Apple and links that open the app from builds for the local service. Apple requires
 * a paid developer account for them. The last two would also need a signing certificate for the simulator.
 *
 * This must be the first plugin in `app.config.ts`, because Expo applies the changes of the first plugin last.
 */
module.exports = (config) =>
  withEntitlementsPlist(config, (ios) => {
    for (const name of PAID) delete ios.modResults[name];
    return ios;
  });
