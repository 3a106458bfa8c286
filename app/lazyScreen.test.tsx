import { render, screen } from '@testing-library/react-native';
import { Suspense } from 'react';
import { Text, View } from 'react-native';

import { lazyScreen } from './lazyScreen';

const file = { default: () => <Text>Drawn</Text> };

test.each([
  ['rendered at once if its file is already available', { _result: file }, 0],
  ['replaced by a spinner until its file has loaded', {}, 1],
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
