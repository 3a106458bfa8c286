import { connect } from 'react-redux';

import { NOTHING_LOADED } from '@/core/platform/soundStatus';
import type { SoundStatus } from '@/core/platform/soundStatus';
import type { RootState } from '@/core/store/rootReducer';
import type { Id } from '@/core/util/read';

export interface PlaybackProps {
  /** The shared sound belongs to this song. */
  isCurrent: boolean;
  /** Of every other song: nothing loaded. So only the current song's row is drawn again while it plays. */
  playback: SoundStatus;
}

const CURRENT = new WeakMap<SoundStatus, PlaybackProps>();
const OTHER: PlaybackProps = { isCurrent: false, playback: NOTHING_LOADED };

function playbackOf({ id_journey: current, playback }: RootState['song'], id: Id): PlaybackProps {
  if (!id || current !== id) return OTHER;
  let known = CURRENT.get(playback);
  if (!known) CURRENT.set(playback, (known = { isCurrent: true, playback }));
  return known;
}

/** Tells a song's row what the shared sound does with its song. */
export const withPlayback = <P extends object>(idOf: (props: P) => Id) =>
  connect((state: RootState, props: P) => playbackOf(state.song, idOf(props)));
