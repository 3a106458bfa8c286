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

const REPLACED_MODULES = {
  // By default, Metro uses the chat library's bundled file, in which single modules can't be replaced.
  'qiscus-sdk-core': 'qiscus-sdk-core/lib/index.js',
  // The code that connects the chat library to a message broker. The app doesn't use this connection, and preparing it takes a
  // phone at least a quarter of a second.
  'mqtt/lib/connect': path.join(__dirname, 'core/platform/noBroker.js'),
  // For browsers, Metro would use this package's ES module. The chat library can only call the CommonJS one.
  mitt: 'mitt/dist/mitt.js',
  // Only load the parser. This package's main file also imports other packages, which the app doesn't need. They take 70 KB,
  // because they contain a second table of HTML entities.
  htmlparser2: path.join(__dirname, 'node_modules/htmlparser2/dist/Parser.js'),
};

// To build something else instead of the app, set VELUMO_ENTRY to the path of its entry file. This is used for the gallery of
// shared components and for the empty app for measurements, so that the app's own bundle doesn't contain them.
const appEntry = path.join(__dirname, 'app/index.ts');
const entry = path.join(__dirname, process.env.VELUMO_ENTRY ?? 'app/index.ts');

config.resolver.resolveRequest = (context, moduleName, platform) => {
  if (platform === 'web' && ANIMATED_LIST.test(moduleName)) return { type: 'empty' };
  const resolved = context.resolveRequest(context, REPLACED_MODULES[moduleName] ?? moduleName, platform);
  return resolved.filePath === appEntry ? { ...resolved, filePath: entry } : resolved;
};

module.exports = config;
