import type { TimelineTopic } from '@/core/api/records/timelineTopic';

/** Those that members write about most; all others follow as the service lists them. */
const FIRST = ['8', '6', '4', '2', '5', '3', '9', '7', '11', '15'];
/** Nobody files a post there. */
const CLOSED = ['News', 'Trending', ''];

const priorityOf = ({ id_topic: id }: TimelineTopic): number => (FIRST.includes(id) ? FIRST.indexOf(id) : 100);

/** The topics that a post may be filed under, in the order in which they are offered. */
export const topicsToChoose = (topics: readonly TimelineTopic[]): TimelineTopic[] =>
  topics.filter(({ topic_name: name }) => !CLOSED.includes(name)).sort((a, b) => priorityOf(a) - priorityOf(b));
