import { useSelector } from 'react-redux';

import type { RootState } from '@/core/store/rootReducer';

import { PlaybackProgress } from './PlaybackProgress';

export function CurrentSongProgress() {
  const { positionMillis, durationMillis } = useSelector(({ song }: RootState) => song.playback);
  return <PlaybackProgress positionMillis={positionMillis} durationMillis={durationMillis} />;
}
