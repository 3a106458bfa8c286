interface Piece {
  text: string;
  isMatch: boolean;
}

/**
 * Splits a text into the parts that match one of the words and the parts between them. Upper and lower case are treated as
 * equal. Together, the parts are the original text.
 */
export function splitByWords(text: string, words: readonly string[]): Piece[] {
  const patterns = words.filter((word) => word.trim()).map((word) => word.trim().replace(/[.*+?^${}()|[\]\\]/g, '\\$&'));
  if (!patterns.length) return [{ text, isMatch: false }];
  // The pattern has one capturing group. So the matches are at the odd indexes of the result.
  return text
    .split(new RegExp(`(${patterns.join('|')})`, 'gi'))
    .map((piece, index) => ({ text: piece, isMatch: index % 2 === 1 }))
    .filter((piece) => piece.text);
}
