import type { Id } from '@/core/util/read';

/** The ids of the topics that show more than posts. */
export const TOPIC = {
  collaboration: '2',
  start: '10',
  challenge: '11',
  trending: '12',
  news: '13',
} as const satisfies Record<string, Id>;
