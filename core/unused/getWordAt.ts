/** The word at the cursor; between two words, the one to the left. */
export function getWordAt(text: string, position: number): string {
  let at = Math.min(Math.max(position, 0), text.length);
  while (at > 0 && /^(\s|$)/.test(text.slice(at, at + 1))) at -= 1;
  const start = text.slice(0, at).search(/\S*$/);
  return text.slice(start).match(/^\S*/)?.[0] ?? '';
}
