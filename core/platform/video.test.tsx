import { act, render } from '@testing-library/react-native';

import type { SoundStatus } from './soundStatus';
import { Video } from './video';

const mockListeners = new Map<string, (payload: object) => void>();
jest.mock('expo-video', () => ({
  createVideoPlayer: () => ({
    addListener: (event: string, listener: (payload: object) => void) => mockListeners.set(event, listener),
    release: () => undefined,
  }),
  VideoView: () => null,
}));

test('after the end of a video, the reported position stays at the end until it plays again', async () => {
  let status!: SoundStatus;
  render(
    <Video
      source={{ uri: 'https://video.test/1.mp4' }}
      onStatus={(next) => {
        status = next;
      }}
    />,
  );
  await act(() => new Promise((resolve) => setTimeout(resolve, 5)));
  const emit = (event: string, payload: object = {}) => mockListeners.get(event)?.(payload);
  emit('sourceLoad', { duration: 30.026 });
  emit('playingChange', { isPlaying: true });
  emit('playToEnd');
  emit('timeUpdate', { currentTime: 30.04 });
  expect(status).toMatchObject({ isPlaying: false, positionMillis: 30_026, durationMillis: 30_026 });
  emit('playingChange', { isPlaying: true });
  emit('timeUpdate', { currentTime: 0.25 });
  expect(status).toMatchObject({ isPlaying: true, positionMillis: 250 });
});
