const { withMainApplication } = require('expo/config-plugins');

const edit = require('./edit');
const readKotlin = require('./readKotlin');

const { imports, code } = readKotlin(require.resolve('./reliableRequests/MainApplication.kt'), '    ');

/**
 * Prevents Android from sending a POST request twice, and from using a dead connection for minutes. The Kotlin file explains
 * both.
 */
module.exports = (config) =>
  withMainApplication(
    config,
    edit([
      ['import expo.modules.ApplicationLifecycleDispatcher\n', imports],
      ['    loadReactNative(this)\n', code],
    ]),
  );
