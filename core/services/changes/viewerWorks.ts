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

import { findRecord } from '../loading/findRecord';

import { idempotentDelete } from './idempotentDelete';
import { reportChange } from './ownChanges';
import { dispatchAsViewer, sendLike } from './viewerChanges';

export type WorkType = Parameters<typeof getJourneyV2>[0]['type'];

/** Finds a work in its owner's list of works. Only this list contains whether the signed-in member likes a work. */
const findWork = (type: WorkType, id: Id, idOwner: Id | undefined) =>
  findRecord(id, {
    load: (page) => sendRequest(getJourneyV2, { type, id_user: idOwner, id_viewer: viewerId(), ...page }),
    keyExtractor: (work) => work.id_journey,
    endsOnEmptyPage: true,
  });

/** Adds a like to a member's song, or removes it. All screens that show the song are updated. */
export function likeSong(work: WorkStatsFields & Pick<Journey, 'id_user'>): Promise<boolean> {
  const id = work.id_journey;
  const { isLiked } = mergeWorkStats(work, appStore.getState().works[id]);
  const dispatch = dispatchAsViewer();
  return toggle(`song ${id}`, {
    isOn: isLiked,
    show: (isOn) => dispatch(worksDispatcher.likeWork(id, isOn)),
    send: () => sendLike('id_journey', id),
    fetchState: async () => (await findWork('song', id, work.id_user))?.is_liked_by_viewer,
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

/**
 * Returns an endpoint that deletes one of the signed-in member's works. Its parameter is the work's id. If the deleted work
 * is a song that is playing, the player stops.
 */
export function createDeletionEndpoint(type: WorkType): Endpoint<Id, unknown> {
  const remove = idempotentDelete<Id>(deleteJourney, (id) => findWork(type, id, viewerId()));
  return async (id, options) => {
    const response = await remove(id, options);
    if (isAccepted(response.data)) {
      endSong(id);
      reportChange({ kind: 'work', deletedId: id });
    }
    return response;
  };
}
