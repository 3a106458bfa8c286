// Every `import()` in the app calls the function that this file exports (see metro.config.js).
const importModule = require('expo/internal/async-require-module');

/** The URL of the file with the code that several screens share. Only set in browser builds (see scripts/run.mjs). */
const shared = globalThis.velumoShared;

const load = () => globalThis.__loadBundleAsync(shared);

// Start loading the shared code now, and not only when the first `import()` needs it. The network is idle at this moment,
// because the browser is still running the code that starts the app.
if (shared) load().catch(() => undefined);

module.exports = Object.assign(
  (...request) => (shared ? load().then(() => importModule(...request)) : importModule(...request)),
  importModule,
);
