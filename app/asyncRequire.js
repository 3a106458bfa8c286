// What every `import()` of the app calls (see metro.config.js).
const importModule = require('expo/internal/async-require-module');

let shared;

/** The file with what several screens share. Nothing at the start needs it, so the page doesn't name it itself. */
function loadShared(path) {
  shared ??= globalThis.__loadBundleAsync(path).catch((error) => {
    shared = undefined;
    throw error;
  });
  return shared;
}

module.exports = Object.assign((...request) => {
  const path = globalThis.velumoShared;
  return path ? loadShared(path).then(() => importModule(...request)) : importModule(...request);
}, importModule);
