import type { Id } from '@/core/util/read';

/** The ids of the topics that the timeline shows differently from the others, for example with a banner. */
export const TOPIC = {
  collaboration: '2',
  /** The topic that is selected by default. */
  start: '10',
  challenge: '11',
  trending: '12',
  news: '13',
} as const satisfies Record<string, Id>;
