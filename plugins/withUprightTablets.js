const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const ALLOWED = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

/**
 * Keeps the app in portrait orientation on tablets and open foldables. Since Android 16, they rotate and stretch every app
 * without this property.
 */
module.exports = (config) =>
  withAndroidManifest(config, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.property = [{ $: { 'android:name': ALLOWED, 'android:value': 'true' } }];
    return android;
  });
