import dayjs from 'dayjs';
import 'dayjs/locale/id';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(customParseFormat);
dayjs.extend(relativeTime, {
  // The library's own steps, but for the years: one lasts until a year and a half is over.
  thresholds: [
    { l: 's', r: 44, d: 'second' },
    { l: 'm', r: 89 },
    { l: 'mm', r: 44, d: 'minute' },
    { l: 'h', r: 89 },
    { l: 'hh', r: 21, d: 'hour' },
    { l: 'd', r: 35 },
    { l: 'dd', r: 25, d: 'day' },
    { l: 'M', r: 45 },
    { l: 'MM', r: 319 / 30.44, d: 'month' },
    { l: 'y', r: 547, d: 'day' },
    { l: 'yy', d: 'year' },
  ],
});
dayjs.locale('id');

/** The date library as the whole app uses it: Indonesian. Import it from here, so that it is set up first. */
export { dayjs };
