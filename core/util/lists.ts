import { isFields, readText, readTexts } from './read';

/** "A, B and C", or "A, B, and C" with the extra comma. */
export function makeCommaSeparatedString(items: readonly string[], withExtraComma = false): string {
  const last = items[items.length - 1] ?? '';
  if (items.length < 2) return last;
  const and = withExtraComma && items.length > 2 ? ', and ' : ' and ';
  return `${items.slice(0, -1).join(', ')}${and}${last}`;
}

export const formatGenreList = (genres: readonly string[]): string => genres.join(', ');

/** Genres come as texts or as records with a `name`. */
export const getGenre = (genres: readonly unknown[] | null | undefined): string =>
  formatGenreList(readTexts(genres, 'name'));

/** The speakers' names, which are their `title`s; a text stays as it is. */
export const getSpeaker = (speakers: unknown): string =>
  Array.isArray(speakers)
    ? makeCommaSeparatedString(speakers.map((speaker) => readText(isFields(speaker) ? speaker.title : speaker)))
    : readText(speakers);
