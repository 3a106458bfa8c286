import { relativeText } from '@/core/util/dates';
import { upperFirst } from '@/core/util/upperFirst';

/** Returns e.g. "Beberapa detik lalu", "Sejam lalu" or "3 hari lalu", or an empty string if the date is invalid. */
export function elapsedTime(timestamp: string): string {
  const age = relativeText(timestamp, true);
  return age && `${upperFirst(age)} lalu`;
}
