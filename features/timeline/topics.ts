import type { Id } from '@/core/util/read';

/** The topics that show more than their posts. */
export const TOPIC = {
  collaboration: '2',
  start: '10',
  challenge: '11',
  trending: '12',
  news: '13',
} as const satisfies Record<string, Id>;
