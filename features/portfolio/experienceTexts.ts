import type { Journey } from '@/core/api/records/journey';
import { toMonthDate } from '@/core/util/dates';

/** Returns the texts that describe an experience. The type of the experience determines which fields they come from. */
export function experienceTexts({ type, title, additional_data: data }: Journey) {
  if (type === 'performance_journey') {
    return {
      heading: title,
      place: data.event_location ?? '',
      dates: [toMonthDate(data.event_date)],
      /** The role and the company. The other texts of a performance don't contain them. */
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
