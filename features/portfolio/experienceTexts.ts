import type { Journey } from '@/core/api/records/journey';
import { toMonthDate } from '@/core/util/dates';

/** What both kinds of experience say about themselves, in the words of their kind. */
export function experienceTexts({ type, title, additional_data: data }: Journey) {
  if (type === 'performance_journey') {
    return {
      heading: title,
      place: data.event_location ?? '',
      dates: [toMonthDate(data.event_date)],
      /** The line of the list that the other facts leave out. */
      info: `${data.role ?? ''} at ${data.company ?? ''}`,
      isPerformance: true,
    };
  }
  return {
    heading: data.role ?? '',
    place: data.company ?? '',
    dates: [data.date_join?.start, data.date_join?.until].map(toMonthDate).filter(Boolean),
    info: data.company ?? '',
    isPerformance: false,
  };
}
