import { act, render } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import type { PictureProps } from '@/core/platform/picture';

import { AutoHeightImage } from './AutoHeightImage';

let mockPicture: PictureProps;
jest.mock('@/core/platform/picture', () => ({
  Picture: (props: PictureProps) => {
    mockPicture = props;
    return null;
  },
}));

test.each([
  ['a wide picture', { width: 1600, height: 800 }, 2],
  ['a long screenshot', { width: 1080, height: 5400 }, 0.2],
  ['a picture that would be thousands of screens high', { width: 1, height: 30_000 }, 0.1],
])('%s gets a height that fits its width', (_name, size, aspectRatio) => {
  render(<AutoHeightImage source={{ uri: 'https://velumo.test/a.jpg' }} />);
  act(() => mockPicture.onLoad?.(size));
  expect(StyleSheet.flatten(mockPicture.style).aspectRatio).toBe(aspectRatio);
});
