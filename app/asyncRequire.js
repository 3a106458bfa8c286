// What every `import()` of the app calls (see metro.config.js).
const importModule = require('expo/internal/async-require-module');

/** In a build for browsers: the file with all that several screens share (see scripts/run.mjs). */
const shared = globalThis.velumoShared;

const load = () => globalThis.__loadBundleAsync(shared);

// It comes while the start is being set up, when the line has nothing else to do.
if (shared) load().catch(() => undefined);

module.exports = Object.assign((...request) => (shared ? load().then(() => importModule(...request)) : importModule(...request)), importModule);
