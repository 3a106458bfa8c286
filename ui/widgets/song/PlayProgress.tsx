import { useSelector } from 'react-redux';

import type { RootState } from '@/core/store/rootReducer';

import { PlayLine } from './PlayLine';

/** How far the current song has come. */
export function PlayProgress() {
  const { positionMillis, durationMillis } = useSelector(({ song }: RootState) => song.playback);
  return <PlayLine positionMillis={positionMillis} durationMillis={durationMillis} />;
}
