import { isFields, readText, readTexts } from './read';

/** Returns "A, B and C", or "A, B, and C" with `withExtraComma`. */
export function makeCommaSeparatedString(items: readonly string[], withExtraComma = false): string {
  const last = items[items.length - 1] ?? '';
  if (items.length < 2) return last;
  const and = withExtraComma && items.length > 2 ? ', and ' : ' and ';
  return `${items.slice(0, -1).join(', ')}${and}${last}`;
}

export const formatGenreList = (genres: readonly string[]): string => genres.join(', ');

/** Returns the genres separated by commas. The service sends each genre as a text or as an object with a `name`. */
export const getGenre = (genres: readonly unknown[] | null | undefined): string => formatGenreList(readTexts(genres, 'name'));

/**
 * Returns the names of the speakers as "A, B and C". The service sends each name as `title`. If `speakers` is already a text,
 * it is returned unchanged.
 */
export const getSpeaker = (speakers: unknown): string =>
  Array.isArray(speakers)
    ? makeCommaSeparatedString(speakers.map((speaker) => readText(isFields(speaker) ? speaker.title : speaker)))
    : readText(speakers);
