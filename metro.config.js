const { readFileSync } = require('fs');
const path = require('path');

const { getDefaultConfig } = require('expo/metro-config');

const { buildSettings } = require('./scripts/buildSettings');

const config = getDefaultConfig(__dirname);
// In browsers, the chat's cache uses SQLite, which is a WebAssembly file there. By default, Metro can't load such files.
config.resolver.assetExts.push('wasm');
// Without this line, Metro would reuse old files after a change of the environment variables or of `app.config.ts`. Some
// built files contain the values of these variables and, in browser builds, the app's configuration.
config.cacheVersion = readFileSync(path.join(__dirname, 'app.config.ts'), 'utf8') + buildSettings();
config.transformer.asyncRequireModulePath = path.join(__dirname, 'app/asyncRequire.js');

// React Native's `Animated` imports all list components, although the app never animates a list. In browser builds, remove
// these imports, so that the code for lists is only loaded with the first screen that contains a list.
const ANIMATED_LIST = /\/Animated(Flat|Section)List$/;

// On phones, the chat library is loaded from its separate files, so that its connection to a message broker can be replaced.
// The app doesn't use this connection, and preparing it takes a phone at least a quarter of a second.
const ON_PHONES = {
  'qiscus-sdk-core': 'qiscus-sdk-core/lib/index.js',
  'mqtt/lib/connect': path.join(__dirname, 'core/platform/noBroker.js'),
};

// VELUMO_ENTRY is the path of an entry file that is built instead of the app: the gallery of shared components, or the empty
// app for measurements. So the app's own bundle contains neither of them.
const appEntry = path.join(__dirname, 'app/index.ts');
const entry = path.join(__dirname, process.env.VELUMO_ENTRY ?? 'app/index.ts');

config.resolver.resolveRequest = (context, moduleName, platform) => {
  if (platform === 'web' && ANIMATED_LIST.test(moduleName)) return { type: 'empty' };
  const resolved = context.resolveRequest(context, (platform !== 'web' && ON_PHONES[moduleName]) || moduleName, platform);
  return resolved.filePath === appEntry ? { ...resolved, filePath: entry } : resolved;
};

module.exports = config;
