import { render, screen } from '@testing-library/react-native';
import { Suspense } from 'react';
import { Text, View } from 'react-native';

import { lazyScreen } from './lazyScreen';

const file = { default: () => <Text>Drawn</Text> };

test.each([
  ['drawn at once when its file is at hand', { _result: file }, 0],
  ['waited for when Expo only promises it', {}, 1],
])('on phones a screen is %s', async (_, atHand, waits) => {
  const Screen = lazyScreen(() => Object.assign(Promise.resolve(file), atHand));
  render(
    <View>
      <Suspense fallback={<Text>Loading</Text>}>
        <Screen />
      </Suspense>
    </View>,
  );
  expect(screen.queryAllByText('Loading')).toHaveLength(waits);
  expect(await screen.findByText('Drawn')).toBeTruthy();
});
