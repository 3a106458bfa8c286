/**
 * Environment variables that aren't settings of the app. They only select the entry file of a build, or the builds that the
 * tests open. Built files don't contain their values, so cached files stay valid when these variables change.
 */
const NOT_SETTINGS = ['VELUMO_ENTRY', 'VELUMO_APP', 'VELUMO_GALLERY', 'VELUMO_PHONES'];

/**
 * Returns all settings that a build contains, as one text. Cached files may be reused only if this text is still the same.
 */
function buildSettings(environment = process.env) {
  // In development, ignore the URL of the local service, which may change each time the service starts. Cached files stay
  // valid, because they don't contain this URL. The app reads it each time the app starts.
  const ignored = environment.NODE_ENV === 'development' ? [...NOT_SETTINGS, 'EXPO_PUBLIC_LOCAL_SERVICE'] : NOT_SETTINGS;
  const names = Object.keys(environment).filter((name) => /^(EXPO_PUBLIC|VELUMO)_/.test(name) && !ignored.includes(name));
  return JSON.stringify(names.sort().map((name) => [name, environment[name]]));
}

module.exports = { buildSettings };
