import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';

import { TopicRow } from './TopicRow';

const TOPICS = ['Obrolan', 'Kolaborasi', 'Karya Baru'].map((topic_name, index) => ({
  id_topic: String(index),
  topic_name,
  description: '',
  image: '',
}));

test('the topics only scroll by themselves when another topic is selected', async () => {
  const row = (topicId: string, newMessages: number) => (
    <TopicRow topics={TOPICS} topicId={topicId} onTopicPress={() => undefined}>
      <Text>{newMessages}</Text>
    </TopicRow>
  );
  const { rerender } = render(row('0', 0));
  await screen.findByText('Obrolan');
  const scrollTo = jest.spyOn(screen.UNSAFE_getByType(ScrollView).instance as ScrollView, 'scrollTo');
  TOPICS.forEach(({ topic_name: name }, index) =>
    fireEvent(screen.getByText(name), 'layout', { nativeEvent: { layout: { x: 100 * (index + 1) } } }),
  );
  scrollTo.mockClear();
  rerender(row('0', 1));
  expect(scrollTo).not.toHaveBeenCalled();
  rerender(row('2', 1));
  expect(scrollTo).toHaveBeenCalledTimes(1);
});
