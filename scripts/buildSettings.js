/** They choose the entry, and the builds that the e2e tests open: no file's content depends on them. */
const NOT_SETTINGS = ['VELUMO_ENTRY', 'VELUMO_APP', 'VELUMO_GALLERY', 'VELUMO_PHONES'];

/** The settings that are written into a build, as one text: nothing that was made with others may be used again. */
function buildSettings(environment = process.env) {
  // `npm start` names a port that may be another each time, and its app reads that only when it runs.
  const left = environment.NODE_ENV === 'development' ? [...NOT_SETTINGS, 'EXPO_PUBLIC_LOCAL_SERVICE'] : NOT_SETTINGS;
  const names = Object.keys(environment).filter((name) => /^(EXPO_PUBLIC|VELUMO)_/.test(name) && !left.includes(name));
  return JSON.stringify(names.sort().map((name) => [name, environment[name]]));
}

module.exports = { buildSettings };
