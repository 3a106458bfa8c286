import { connect } from 'react-redux';

import { NOTHING_LOADED } from '@/core/platform/soundStatus';
import type { SoundStatus } from '@/core/platform/soundStatus';
import type { RootState } from '@/core/store/rootReducer';
import { mergeWorkStats } from '@/core/store/works';
import type { WorkStatsFields } from '@/core/store/works';
import { isEqualObject } from '@/core/util/isEqualObject';

export interface PlaybackProps {
  /** True if this song is the current song of the app's shared player. */
  isCurrent: boolean;
  /**
   * `NOTHING_LOADED` for all songs except the current one. The playback position is left out, so that only
   * `CurrentSongProgress` is re-rendered when the position changes.
   */
  playback: Omit<SoundStatus, 'positionMillis'>;
  /** The number of times the song was played. */
  totalView: number;
}

/** Gives a component the playback state of its song, and the number of times the song was played. */
export const withPlayback = <P extends object>(songOf: (props: P) => WorkStatsFields | undefined) =>
  connect(() => {
    // Keep the same object while only the playback position changes. A new object for each position would re-render the
    // component four times a second.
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
