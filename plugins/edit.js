/**
 * Inserts `added` after the first occurrence of `anchor`, unless the file already contains `added`. Throws an error if Expo
 * no longer generates the line `anchor`.
 */
function insertAfter(source, anchor, added) {
  if (source.includes(added.trim())) return source;
  if (!source.includes(anchor)) {
    throw new Error(
      `Expo no longer generates the line "${anchor.trim()}". Update the file in plugins/ that inserts code after this line.`,
    );
  }
  return source.replace(anchor, () => `${anchor}${added}`);
}

/**
 * Returns a function that edits a generated file, for example for `withMainActivity`. Each change is a pair: a text in the file,
 * and the lines to insert after it.
 */
module.exports = (changes) => (config) => {
  config.modResults.contents = changes.reduce(
    (source, [anchor, added]) => insertAfter(source, anchor, added),
    config.modResults.contents,
  );
  return config;
};
