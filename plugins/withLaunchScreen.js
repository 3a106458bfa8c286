const { withMainActivity } = require('expo/config-plugins');

const edit = require('./edit');

const CLEAR = `    if (Build.VERSION.SDK_INT in Build.VERSION_CODES.S..Build.VERSION_CODES.TIRAMISU) splashScreen.clearOnExitAnimationListener()
`;

/**
 * Removes the launch screen without an animation on Android 12 and 13. There, expo-splash-screen would fade it out. If the
 * member leaves the app during this animation, the animation stops, and the launch screen still covers the app when the
 * member returns.
 */
module.exports = (config) => withMainActivity(config, edit([['    super.onCreate(null)\n', CLEAR]]));
