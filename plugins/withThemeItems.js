const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;

const ITEMS = [
  // Without this, the last word or emoji of a message could end on an extra line, for which there is no space. Since
  // Android 15, a text is wrapped by the visible width of its letters. But React Native still calculates the size of the
  // text in the older way (by "advance widths").
  { name: 'android:useBoundsForWidth', value: 'false', targetApi: '35' },
  // In dark mode, phones of Xiaomi and other makers invert the colours of every app that doesn't forbid it.
  { name: 'android:forceDarkAllowed', value: 'false', targetApi: '29' },
];

/**
 * Adds `ITEMS` to the app's theme on Android. Without them, Android would change the app's line breaks and colours. Sheets
 * and dialogs inherit the theme, so the items also apply there.
 */
module.exports = (config) =>
  withAndroidStyles(config, (styles) => {
    const put = (xml, item) => assignStylesValue(xml, { add: true, parent: getAppThemeGroup(), ...item });
    styles.modResults = ITEMS.reduce(put, styles.modResults);
    return styles;
  });
