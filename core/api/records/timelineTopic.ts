import { readFields, readId, readList, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

export interface TimelineTopic {
  id_topic: Id;
  topic_name: string;
  description: string;
  /** Its banner; may be empty. */
  image: string;
  readonly [more: string]: unknown;
}

function readTimelineTopic(value: unknown): TimelineTopic {
  const fields = readFields(value);
  return {
    ...fields,
    id_topic: readId(fields.id_topic),
    topic_name: readText(fields.topic_name),
    description: readText(fields.description),
    image: readText(fields.image),
  };
}

export const readTimelineTopics = (value: unknown): readonly TimelineTopic[] => readList(value, readTimelineTopic);
