import { act, render, screen } from '@testing-library/react-native';
import { VideoView } from 'expo-video';
import { createRef } from 'react';

import { isIos } from '@/core/util/system';

import type { SoundStatus } from './soundStatus';
import { Video } from './video';

const mockListeners = new Map<string, (payload: object) => void>();
const mockExit = jest.fn(async () => undefined);
jest.mock('expo-video', () => ({
  createVideoPlayer: () => ({
    addListener: (event: string, listener: (payload: object) => void) => mockListeners.set(event, listener),
    pause: () => undefined,
    play: () => undefined,
    release: () => undefined,
  }),
  VideoView: class extends jest.requireActual<typeof import('react')>('react').Component {
    exitFullscreen = mockExit;
    render = () => null;
  },
}));
jest.mock('expo-screen-orientation', () => ({ lockAsync: async () => undefined, OrientationLock: {} }));

const loaded = () => act(() => new Promise((resolve) => setTimeout(resolve, 5)));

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
  await loaded();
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

test("on iPhones, a video in full screen doesn't stay in front when another screen opens", async () => {
  const video = createRef<Video>();
  render(<Video ref={video} source={{ uri: 'https://video.test/1.mp4' }} />);
  await loaded();
  video.current?.pause();
  expect(mockExit).not.toHaveBeenCalled();
  act(() => void screen.UNSAFE_getByType(VideoView).props.onFullscreenEnter?.());
  video.current?.pause();
  expect(mockExit).toHaveBeenCalledTimes(isIos ? 1 : 0);
});
