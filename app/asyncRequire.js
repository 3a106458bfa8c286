// Every `import()` in the app calls the function that this file exports (see metro.config.js).
const importModule = require('expo/internal/async-require-module');

/** The URL of the file with the code that several screens share. Only set in browser builds (see scripts/builds.mjs). */
const shared = globalThis.velumoShared;

const importAfterShared = (...request) => globalThis.__loadBundleAsync(shared).then(() => importModule(...request));

module.exports = shared ? Object.assign(importAfterShared, importModule) : importModule;
