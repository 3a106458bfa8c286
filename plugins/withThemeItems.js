const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;

const ITEMS = [
  // Since Android 15, a text breaks its lines by the visible bounds of its letters, but React Native measures the text by their
  // advance widths. So the last word or emoji of a message could end on an extra line, for which there is no space.
  { name: 'android:useBoundsForWidth', value: 'false', targetApi: '35' },
  // In dark mode, phones of Xiaomi and other makers invert the colours of every app that doesn't forbid it.
  { name: 'android:forceDarkAllowed', value: 'false', targetApi: '29' },
];

/**
 * Turns off changes that Android makes to every app unless the app's theme forbids them. Sheets and dialogs inherit these
 * settings.
 */
module.exports = (config) =>
  withAndroidStyles(config, (styles) => {
    const put = (xml, item) => assignStylesValue(xml, { add: true, parent: getAppThemeGroup(), ...item });
    styles.modResults = ITEMS.reduce(put, styles.modResults);
    return styles;
  });
