const { readFileSync } = require('fs');
const path = require('path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The browser build of the chat cache runs SQLite as WebAssembly.
config.resolver.assetExts.push('wasm');
// The browser build has the app's configuration written into a file, which would be kept when only that changes.
config.cacheVersion = readFileSync(path.join(__dirname, 'app.config.ts'), 'utf8');
config.transformer.asyncRequireModulePath = path.join(__dirname, 'app/asyncRequire.js');

// Another entry in the app's place: the gallery of the kit, the empty app of the measurement. The app's own bundle never
// reaches either.
if (process.env.VELUMO_ENTRY) {
  const appEntry = path.join(__dirname, 'app/index.ts');
  const otherEntry = path.join(__dirname, process.env.VELUMO_ENTRY);
  config.resolver.resolveRequest = (context, moduleName, platform) => {
    const resolved = context.resolveRequest(context, moduleName, platform);
    return resolved.filePath === appEntry ? { ...resolved, filePath: otherEntry } : resolved;
  };
}

module.exports = config;
