import { upperFirst } from './upperFirst';

/** Titles in capitals with up to this many characters are abbreviations, such as "DJ". */
const MAX_ABBREVIATION_LENGTH = 3;
const WORDS = /\p{L}[\p{L}\p{M}'’]*/gu;

/**
 * Returns "Music Producer" for "MUSIC PRODUCER" and for "music producer". Unlike `titleCase`, keeps the spelling of "DJ", "EDM
 * Producer" and "Singer/Songwriter".
 */
export function jobTitleCase(title: string): string {
  const isInCapitals = title.length > MAX_ABBREVIATION_LENGTH && title === title.toUpperCase();
  return (isInCapitals ? title.toLowerCase() : title).replace(WORDS, (word) => upperFirst(word));
}
