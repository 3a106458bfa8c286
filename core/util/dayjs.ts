import dayjs from 'dayjs';
import 'dayjs/locale/id';
import customParseFormat from 'dayjs/plugin/customParseFormat';

dayjs.extend(customParseFormat);
dayjs.locale('id');

/** The date library as the whole app uses it: Indonesian. Import it from here, so that it is set up first. */
export { dayjs };
