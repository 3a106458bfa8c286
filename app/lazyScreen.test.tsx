import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { lazyScreen } from './lazyScreen';

const file = { default: () => <Text>Content</Text> };

test.each([
  ['rendered at once if its file is already available', { _result: file }, 0],
  ['replaced by a spinner until its file has loaded', {}, 1],
])('on phones a screen is %s', async (_, loaded, spinners) => {
  const Screen = lazyScreen(() => Object.assign(Promise.resolve(file), loaded));
  render(<Screen />);
  expect(screen.queryAllByLabelText('Memuat')).toHaveLength(spinners);
  expect(await screen.findByText('Content')).toBeTruthy();
});
