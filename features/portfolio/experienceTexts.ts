import type { Journey } from '@/core/api/records/journey';
import { toMonthDate } from '@/core/util/dates';

/** Returns the texts that describe an experience. The type of the experience determines which fields they come from. */
export function experienceTexts({ type, title, additional_data: data }: Journey) {
  if (type === 'performance_journey') {
    return {
      heading: title,
      place: data.event_location ?? '',
      dates: [toMonthDate(data.event_date)],
      /** Contains the role and the company, because the other texts of a performance leave them out. */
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
