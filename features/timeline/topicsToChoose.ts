import type { TimelineTopic } from '@/core/api/records/timelineTopic';

/**
 * The ids of the topics that are shown first, in this order. All other topics follow in the order in which the service
 * returns them.
 */
const FIRST = ['8', '6', '4', '2', '5', '3', '9', '7', '11', '15'];
/** The names of the topics in which members can't post. */
const CLOSED = ['News', 'Trending', ''];

const priorityOf = ({ id_topic: id }: TimelineTopic): number => (FIRST.includes(id) ? FIRST.indexOf(id) : 100);

/** Returns the topics that members can select for a post, in the order in which they are shown. */
export const topicsToChoose = (topics: readonly TimelineTopic[]): TimelineTopic[] =>
  topics.filter(({ topic_name: name }) => !CLOSED.includes(name)).sort((a, b) => priorityOf(a) - priorityOf(b));
