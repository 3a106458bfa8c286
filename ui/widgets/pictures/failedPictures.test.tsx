import { act, render } from '@testing-library/react-native';

import { Picture } from '@/core/platform/picture';
import { sendRetrySignal } from '@/core/util/retrySignal';
import { AutoHeightImage } from '@/ui/kit/pictures/AutoHeightImage';
import { Avatar } from '@/ui/kit/pictures/Avatar';

import { HtmlText } from '../texts/HtmlText';

interface Shown {
  source: number | { uri?: string };
  onError: () => void;
}

const mockShown = new Set<Shown>();
jest.mock('expo-image', () => {
  const { useEffect } = jest.requireActual<typeof import('react')>('react');
  return {
    Image: (picture: Shown) => {
      useEffect(() => {
        mockShown.add(picture);
        return () => void mockShown.delete(picture);
      });
      return null;
    },
  };
});

const IMAGE_URL = 'https://velumo.test/a.jpg';
const remote = () => [...mockShown].filter(({ source }) => typeof source === 'object' && source.uri === IMAGE_URL);

test.each([
  ['a picture', () => <Picture source={{ uri: IMAGE_URL }} />],
  ['an avatar', () => <Avatar image={IMAGE_URL} />],
  ['a picture with automatic height', () => <AutoHeightImage source={{ uri: IMAGE_URL }} />],
  ['a picture in an article', () => <HtmlText html={`<img src="${IMAGE_URL}">`} />],
])('%s that failed to load is loaded again at each retry signal', (_name, renderPicture) => {
  render(renderPicture());
  for (let count = 0; count < 2; count += 1) {
    act(() => remote()[0]?.onError());
    expect(remote()).toHaveLength(0);
    act(sendRetrySignal);
    expect(remote()).toHaveLength(1);
  }
});
