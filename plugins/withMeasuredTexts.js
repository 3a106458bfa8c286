const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;

/**
 * Since Android 15 a text breaks its lines by how far its letters reach, while React Native measures them by how far they
 * step: the last word of a message, or the last of its emojis, would end on a line that its place has no room for.
 */
module.exports = (config) =>
  withAndroidStyles(config, (styles) => {
    const byStep = { add: true, parent: getAppThemeGroup(), name: 'android:useBoundsForWidth', value: 'false', targetApi: '35' };
    styles.modResults = assignStylesValue(styles.modResults, byStep);
    return styles;
  });
