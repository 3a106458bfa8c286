const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const ALLOWED = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

/** Since Android 16, tablets and open foldables turn and stretch every app that doesn't ask to stay upright. */
module.exports = (config) =>
  withAndroidManifest(config, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.property = [{ $: { 'android:name': ALLOWED, 'android:value': 'true' } }];
    return android;
  });
