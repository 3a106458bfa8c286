interface Piece {
  text: string;
  isMatch: boolean;
}

/** Cuts a text where any of the words occurs, whatever their letter case; the pieces joined give the text back. */
export function splitByWords(text: string, words: readonly string[]): Piece[] {
  const patterns = words.filter((word) => word.trim()).map((word) => word.trim().replace(/[.*+?^${}()|[\]\\]/g, '\\$&'));
  if (!patterns.length) return [{ text, isMatch: false }];
  // With one capturing group the matches stand at the odd places of the result.
  return text
    .split(new RegExp(`(${patterns.join('|')})`, 'gi'))
    .map((piece, index) => ({ text: piece, isMatch: index % 2 === 1 }))
    .filter((piece) => piece.text);
}
