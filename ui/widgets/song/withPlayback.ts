import { connect } from 'react-redux';

import { NOTHING_LOADED } from '@/core/platform/soundStatus';
import type { SoundStatus } from '@/core/platform/soundStatus';
import type { RootState } from '@/core/store/rootReducer';
import { lookOfWork } from '@/core/store/works';
import type { WorkFacts } from '@/core/store/works';

export interface PlaybackProps {
  /** The shared sound belongs to this song. */
  isCurrent: boolean;
  /** Of every other song: nothing loaded. So only the current song's row is drawn again while it plays. */
  playback: SoundStatus;
  /** How often the song was played. */
  totalView: number;
}

/** Tells a song's row what the shared sound does with its song, and how often it was played by now. */
export const withPlayback = <P extends object>(songOf: (props: P) => WorkFacts | undefined) =>
  connect(({ song: { id_journey: current, playback }, works }: RootState, props: P): PlaybackProps => {
    const song = songOf(props);
    const isCurrent = !!song?.id_journey && current === song.id_journey;
    return {
      isCurrent,
      playback: isCurrent ? playback : NOTHING_LOADED,
      totalView: song ? lookOfWork(song, works[song.id_journey]).totalView : 0,
    };
  });
