import { readTimelineTopics } from '@/core/api/records/timelineTopic';

import { topicsToChoose } from './topicsToChoose';

const offered = (...topics: [id: number, name: string][]) =>
  topicsToChoose(readTimelineTopics(topics.map(([id_topic, topic_name]) => ({ id_topic, topic_name })))).map(
    ({ id_topic: id }) => id,
  );

test.each([
  [
    'the topics with a fixed position first',
    offered([3, 'Gigs'], [20, 'Vinyl'], [8, 'Karya'], [1, 'Umum']),
    ['8', '3', '20', '1'],
  ],
  ['only topics in which members can post', offered([12, 'Trending'], [13, 'News'], [14, ''], [15, 'Newsletter']), ['15']],
])('offers %s', (_, ids, expected) => expect(ids).toEqual(expected));
