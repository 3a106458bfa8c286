const { withMainActivity } = require('expo/config-plugins');

const edit = require('./edit');

const CLEAR = `    if (Build.VERSION.SDK_INT in Build.VERSION_CODES.S..Build.VERSION_CODES.TIRAMISU) splashScreen.clearOnExitAnimationListener()
`;

/**
 * On Android 12 and 13 the launch screen would stay over an app that was left while it started: the library means to fade it
 * out, and gives that up when the app is left. There it goes at once.
 */
module.exports = (config) => withMainActivity(config, edit([['    super.onCreate(null)\n', CLEAR]]));
