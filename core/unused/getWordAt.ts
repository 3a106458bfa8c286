/** Returns the word at the cursor. If the cursor is between two words, returns the left one. */
export function getWordAt(text: string, position: number): string {
  let at = Math.min(Math.max(position, 0), text.length);
  while (at > 0 && /^(\s|$)/.test(text.slice(at, at + 1))) at -= 1;
  const start = text.slice(0, at).search(/\S*$/);
  return text.slice(start).match(/^\S*/)?.[0] ?? '';
}
