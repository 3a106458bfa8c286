// Every `import()` in the app calls the function that this file exports (see metro.config.js).
const importModule = require('expo/internal/async-require-module');

/** The URL of the file with the code that several screens share. Only set in browser builds (see scripts/run.mjs). */
const shared = globalThis.velumoShared;

const load = () => globalThis.__loadBundleAsync(shared);

// Start loading the shared code now, because the network is idle while the app is being set up.
if (shared) load().catch(() => undefined);

module.exports = Object.assign(
  (...request) => (shared ? load().then(() => importModule(...request)) : importModule(...request)),
  importModule,
);
