import dayjs from 'dayjs';
import indonesian from 'dayjs/locale/id';
import customParseFormat from 'dayjs/plugin/customParseFormat';

dayjs.extend(customParseFormat);

/** What stands behind an hour of the twelve-hour clock; the library's own locale lacks it. */
function dayPart(hour: number): string {
  if (hour < 11) return 'pagi';
  if (hour < 15) return 'siang';
  return hour < 19 ? 'sore' : 'malam';
}

const locale = { ...indonesian, meridiem: dayPart };
dayjs.locale(locale);

/** The date library as the whole app uses it: Indonesian. Import it from here, so that it is set up first. */
export { dayjs };
