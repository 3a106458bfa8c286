const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;

const ITEMS = [
  // Since Android 15 a text breaks its lines by how far its letters reach, while React Native measures them by how far they
  // step: the last word of a message, or the last of its emojis, would end on a line that its place has no room for.
  { name: 'android:useBoundsForWidth', value: 'false', targetApi: '35' },
  // With dark mode on, the phones of Xiaomi and others turn round the colours of every app that doesn't forbid it.
  { name: 'android:forceDarkAllowed', value: 'false', targetApi: '29' },
];

/** What Android does to every app unless its theme says no. Sheets and dialogs take it over from there. */
module.exports = (config) =>
  withAndroidStyles(config, (styles) => {
    const put = (xml, item) => assignStylesValue(xml, { add: true, parent: getAppThemeGroup(), ...item });
    styles.modResults = ITEMS.reduce(put, styles.modResults);
    return styles;
  });
