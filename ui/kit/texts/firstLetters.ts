/** A line holds fewer, however thin they are. */
const MOST_IN_LINE = 200;

export const mostLetters = (lines: number): number => lines * MOST_IN_LINE;

/** Half a letter from outside the alphabet would be drawn as a box. */
export const firstLetters = (text: string, count: number): string => text.slice(0, count).replace(/[\uD800-\uDBFF]$/, '');
