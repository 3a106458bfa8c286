// What every `import()` of the app calls (see metro.config.js).
const importModule = require('expo/internal/async-require-module');

/** In a build for browsers: Feed with all that it needs, and what else several screens share (see scripts/deferShared.mjs). */
const files = globalThis.velumoFiles;

const load = (path) => globalThis.__loadBundleAsync(path);

// Feed is where most go first: its file comes while the start is being set up, when the line has nothing else to do.
if (files) load(files.feed).catch(() => undefined);

module.exports = Object.assign((id, paths, ...request) => {
  if (!files) return importModule(id, paths, ...request);
  const needed = paths?.[id] === files.feedScreen ? [files.feed] : [files.feed, files.shared];
  return Promise.all(needed.map(load)).then(() => importModule(id, paths, ...request));
}, importModule);
