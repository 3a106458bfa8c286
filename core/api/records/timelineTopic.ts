import { listOf, readId, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

export interface TimelineTopic {
  id_topic: Id;
  topic_name: string;
  description: string;
  /** The URL of the topic's banner. Can be empty. */
  image: string;
}

export const readTimelineTopics = listOf(
  recordOf<TimelineTopic>({ id_topic: readId, topic_name: readText, description: readText, image: readText }),
);
