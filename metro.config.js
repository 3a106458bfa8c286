const { readFileSync } = require('fs');
const path = require('path');

const { getDefaultConfig } = require('expo/metro-config');

const { buildSettings } = require('./scripts/buildSettings');

const config = getDefaultConfig(__dirname);
// The browser build of the chat cache runs SQLite as WebAssembly.
config.resolver.assetExts.push('wasm');
// The settings, and in the browser build the app's configuration, are written into files, which would be kept when only those change.
config.cacheVersion = readFileSync(path.join(__dirname, 'app.config.ts'), 'utf8') + buildSettings();
config.transformer.asyncRequireModulePath = path.join(__dirname, 'app/asyncRequire.js');

// `Animated` brings lists along that nobody animates. Without them, lists are loaded with the first screen that has one.
const ANIMATED_LIST = /\/Animated(Flat|Section)List$/;

// The chat library comes in its parts, and without its connection to a broker, which the app never uses: preparing that takes
// Hermes a quarter of a second and more.
const ON_PHONES = {
  'qiscus-sdk-core': 'qiscus-sdk-core/lib/index.js',
  'mqtt/lib/connect': path.join(__dirname, 'core/platform/noBroker.js'),
};

// Another entry in the app's place: the gallery of the kit, the empty app of the measurement. The app's own bundle never
// reaches either.
const appEntry = path.join(__dirname, 'app/index.ts');
const entry = path.join(__dirname, process.env.VELUMO_ENTRY ?? 'app/index.ts');

config.resolver.resolveRequest = (context, moduleName, platform) => {
  if (platform === 'web' && ANIMATED_LIST.test(moduleName)) return { type: 'empty' };
  const resolved = context.resolveRequest(context, (platform !== 'web' && ON_PHONES[moduleName]) || moduleName, platform);
  return resolved.filePath === appEntry ? { ...resolved, filePath: entry } : resolved;
};

module.exports = config;
