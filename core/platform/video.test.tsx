import { act, render } from '@testing-library/react-native';

import type { SoundStatus } from './soundStatus';
import { Video } from './video';

const mockListeners = new Map<string, (told: object) => void>();
jest.mock('expo-video', () => ({
  createVideoPlayer: () => ({
    addListener: (event: string, listener: (told: object) => void) => mockListeners.set(event, listener),
    release: () => undefined,
  }),
  VideoView: () => null,
}));

test('after the end of a video, the reported position stays at the end until it plays again', async () => {
  let status!: SoundStatus;
  render(
    <Video
      source={{ uri: 'https://video.test/1.mp4' }}
      onStatus={(told) => {
        status = told;
      }}
    />,
  );
  await act(() => new Promise((resolve) => setTimeout(resolve, 5)));
  const tell = (event: string, told: object = {}) => mockListeners.get(event)?.(told);
  tell('sourceLoad', { duration: 30.026 });
  tell('playingChange', { isPlaying: true });
  tell('playToEnd');
  tell('timeUpdate', { currentTime: 30.04 });
  expect(status).toMatchObject({ isPlaying: false, positionMillis: 30_026, durationMillis: 30_026 });
  tell('playingChange', { isPlaying: true });
  tell('timeUpdate', { currentTime: 0.25 });
  expect(status).toMatchObject({ isPlaying: true, positionMillis: 250 });
});
