import dayjs from 'dayjs';
import indonesian from 'dayjs/locale/id';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(customParseFormat);
dayjs.extend(relativeTime);

/** Returns the Indonesian word for the time of day, such as "pagi" (morning). By default, dayjs uses "AM" and "PM". */
function dayPart(hour: number): string {
  if (hour < 11) return 'pagi';
  if (hour < 15) return 'siang';
  return hour < 19 ? 'sore' : 'malam';
}

const locale = { ...indonesian, meridiem: dayPart };
dayjs.locale(locale);

/**
 * The date library, set to Indonesian. Always import dayjs from this file, so that the locale is set before its first use.
 */
export { dayjs };
