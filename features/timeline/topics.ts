import type { Id } from '@/core/util/read';

/** The ids of the topics for which the timeline shows more than posts, for example a banner. */
export const TOPIC = {
  collaboration: '2',
  /** The topic that is selected when the timeline is opened for the first time. */
  start: '10',
  challenge: '11',
  trending: '12',
  news: '13',
} as const satisfies Record<string, Id>;
