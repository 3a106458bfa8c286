/**
 * No line can show more characters than this, even if all of them are narrow. So the rest of a text can be cut off without a
 * visible change.
 */
const MAX_CHARACTERS_PER_LINE = 200;

export const maxCharacters = (lines: number): number => lines * MAX_CHARACTERS_PER_LINE;

/**
 * Shortens a text to at most `count` characters. In JavaScript, most emoji consist of two characters. If only the first half
 * of an emoji is left at the end, it is removed, because it would be shown as a box.
 */
export const truncate = (text: string, count: number): string => text.slice(0, count).replace(/[\uD800-\uDBFF]$/, '');
