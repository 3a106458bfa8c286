/** A line holds fewer, however thin they are. */
const MAX_CHARACTERS_PER_LINE = 200;

export const maxCharacters = (lines: number): number => lines * MAX_CHARACTERS_PER_LINE;

/** Half a letter from outside the alphabet would be drawn as a box. */
export const truncate = (text: string, count: number): string => text.slice(0, count).replace(/[\uD800-\uDBFF]$/, '');
