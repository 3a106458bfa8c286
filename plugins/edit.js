/** Puts `added` behind the first place where `anchor` stands; fails when the generated project has changed. */
function behind(source, anchor, added) {
  if (source.includes(added.trim())) return source;
  if (!source.includes(anchor)) throw new Error(`The generated native project has no "${anchor.trim()}"`);
  return source.replace(anchor, () => `${anchor}${added}`);
}

/** For a generated file: pairs of a place and the lines that belong behind it. */
module.exports = (changes) => (config) => {
  config.modResults.contents = changes.reduce((source, [anchor, added]) => behind(source, anchor, added), config.modResults.contents);
  return config;
};
