const path = require('path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The browser build of the chat cache runs SQLite as WebAssembly.
config.resolver.assetExts.push('wasm');

// `VELUMO_KIT=1` starts the gallery of the UI kit in the app's place; the app's own bundle never reaches `kit/`.
if (process.env.VELUMO_KIT === '1') {
  const appEntry = path.join(__dirname, 'app/index.ts');
  const galleryEntry = path.join(__dirname, 'kit/index.ts');
  config.resolver.resolveRequest = (context, moduleName, platform) => {
    const resolved = context.resolveRequest(context, moduleName, platform);
    return resolved.filePath === appEntry ? { ...resolved, filePath: galleryEntry } : resolved;
  };
}

module.exports = config;
