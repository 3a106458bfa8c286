const { readFileSync } = require('node:fs');

/**
 * Reads a Kotlin file whose lines a plugin inserts into a generated file. Returns its imports and its code separately, because
 * they belong to different places. The comment above the imports isn't included.
 */
module.exports = (path, indentation) => {
  const [, imports, code] = /^((?:import .*\n)+)\n([^]+)/m.exec(readFileSync(path, 'utf8'));
  return { imports, code: code.replace(/^(?=.)/gm, indentation) };
};
