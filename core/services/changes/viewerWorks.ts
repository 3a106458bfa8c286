import type { Endpoint } from '@/core/api/endpoint';
import { postLogViewJourney } from '@/core/api/endpoints/logs';
import { deleteJourney, getJourneyV2 } from '@/core/api/endpoints/portfolio';
import { isAccepted } from '@/core/api/envelope';
import type { Journey } from '@/core/api/records/journey';
import { sendRequest } from '@/core/api/sendRequest';
import { endSong } from '@/core/store/endSong';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';
import { mergeWorkStats, worksDispatcher } from '@/core/store/works';
import type { WorkStatsFields } from '@/core/store/works';
import type { Id } from '@/core/util/read';
import { toggle } from '@/core/util/toggle';

import { reportChange } from './ownChanges';
import { dispatchAsViewer, sendLike } from './viewerChanges';

/** Only the owner's list of songs contains whether the signed-in member likes a song. */
async function fetchIsLiked({ id_journey, id_user }: Pick<Journey, 'id_journey' | 'id_user'>): Promise<boolean | undefined> {
  const page = { start: 0, limit: 200 };
  const response = await sendRequest(getJourneyV2, { type: 'song', id_user, id_viewer: viewerId(), ...page });
  return isAccepted(response) ? response.result.find((song) => song.id_journey === id_journey)?.is_liked_by_viewer : undefined;
}

/** Adds a like to a member's song, or removes it. All screens that show the song are updated. */
export function likeSong(work: WorkStatsFields & Pick<Journey, 'id_user'>): Promise<boolean> {
  const id = work.id_journey;
  const { isLiked } = mergeWorkStats(work, appStore.getState().works[id]);
  const dispatch = dispatchAsViewer();
  return toggle(`song ${id}`, {
    isOn: isLiked,
    show: (isOn) => dispatch(worksDispatcher.likeWork(id, isOn)),
    send: () => sendLike('id_journey', id),
    fetchState: () => fetchIsLiked(work),
  });
}

/**
 * Reports to the service that a work was played or opened. When the service has counted the view, all screens show the new
 * number.
 */
export async function countWorkView(work: WorkStatsFields): Promise<void> {
  const dispatch = dispatchAsViewer();
  const { id_user } = appStore.getState().auth.user;
  const response = await sendRequest(postLogViewJourney, { id_user, id_journey: work.id_journey });
  if (isAccepted(response)) dispatch(worksDispatcher.viewWork(work));
}

/** Deletes one of the signed-in member's works. If it is a song that is playing, the player stops. */
export const deleteWork: Endpoint<Id, unknown> = async (id, options) => {
  const response = await deleteJourney(id, options);
  if (isAccepted(response.data)) {
    endSong(id);
    reportChange({ kind: 'work', deletedId: id });
  }
  return response;
};
