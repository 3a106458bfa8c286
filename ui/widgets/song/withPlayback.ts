import { connect } from 'react-redux';

import { NOTHING_LOADED } from '@/core/platform/soundStatus';
import type { SoundStatus } from '@/core/platform/soundStatus';
import type { RootState } from '@/core/store/rootReducer';
import { mergeWorkStats } from '@/core/store/works';
import type { WorkStatsFields } from '@/core/store/works';
import { isEqualObject } from '@/core/util/isEqualObject';

export interface PlaybackProps {
  /** The shared sound belongs to this song. */
  isCurrent: boolean;
  /** Nothing loaded, for every other song. How far the current one has come only `CurrentSongProgress` follows. */
  playback: Omit<SoundStatus, 'positionMillis'>;
  /** How often the song was played. */
  totalView: number;
}

/** Tells a song's row what the shared sound does with its song, and how often it was played by now. */
export const withPlayback = <P extends object>(songOf: (props: P) => WorkStatsFields | undefined) =>
  connect(() => {
    // The same record until something but the position changes: nothing is drawn again four times a second.
    let known: PlaybackProps['playback'] = NOTHING_LOADED;
    return ({ song: { id_journey: current, playback }, works }: RootState, props: P): PlaybackProps => {
      const song = songOf(props);
      const isCurrent = !!song?.id_journey && current === song.id_journey;
      if (isCurrent) {
        const { positionMillis: _position, ...status } = playback;
        if (!isEqualObject(known, status)) known = status;
      }
      return {
        isCurrent,
        playback: isCurrent ? known : NOTHING_LOADED,
        totalView: song ? mergeWorkStats(song, works[song.id_journey]).totalView : 0,
      };
    };
  });
