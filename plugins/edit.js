/**
 * Inserts `added` after the first occurrence of `anchor`. Throws an error if the generated project doesn't contain `anchor`
 * any more.
 */
function insertAfter(source, anchor, added) {
  if (source.includes(added.trim())) return source;
  if (!source.includes(anchor)) throw new Error(`The generated native project has no "${anchor.trim()}"`);
  return source.replace(anchor, () => `${anchor}${added}`);
}

/** Edits a generated file. Each change is a pair: a text in the file, and the lines to insert after it. */
module.exports = (changes) => (config) => {
  config.modResults.contents = changes.reduce(
    (source, [anchor, added]) => insertAfter(source, anchor, added),
    config.modResults.contents,
  );
  return config;
};
