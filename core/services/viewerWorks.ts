import { ask } from '@/core/api/ask';
import { postLogViewJourney } from '@/core/api/endpoints/logs';
import { getJourneyV2 } from '@/core/api/endpoints/portfolio';
import { postFeedLike } from '@/core/api/endpoints/timeline';
import { isAccepted, wasAccepted } from '@/core/api/envelope';
import type { Journey } from '@/core/api/records/journey';
import { appStore } from '@/core/store/store';
import { lookOfWork, worksDispatcher } from '@/core/store/works';
import type { WorkFacts } from '@/core/store/works';

import { findRecord } from './loading/findRecord';
import { createViewerWish, dispatchAsViewer } from './viewerChanges';

const like = createViewerWish();

/** Likes a member's song, or takes the like back, on every screen that shows it. */
export function likeSong(work: WorkFacts & Pick<Journey, 'id_user'>): Promise<boolean> {
  const { auth, works } = appStore.getState();
  const { id_user } = auth.user;
  const id = work.id_journey;
  const { isLiked } = lookOfWork(work, works[id]);
  const dispatch = dispatchAsViewer();
  return like(id, {
    isOn: isLiked,
    wanted: !isLiked,
    show: (isOn) => dispatch(worksDispatcher.likeWork(id, isOn)),
    forget: () => dispatch(worksDispatcher.likeWork(id, undefined)),
    send: async () => wasAccepted(await ask(postFeedLike, { related_to: 'id_journey', id_related_to: Number(id), id_user })),
    // Only the list on its owner's profile says who likes it.
    look: async () => {
      const song = await findRecord(id, {
        load: (page) => ask(getJourneyV2, { type: 'song', id_user: work.id_user, id_viewer: id_user, ...page }),
        keyOf: (one) => one.id_journey,
      });
      return song?.is_liked_by_viewer;
    },
  });
}

/** Tells the service that a work was played or opened; once it has counted that, every screen shows the new number. */
export async function viewWork(work: WorkFacts): Promise<void> {
  const dispatch = dispatchAsViewer();
  const { id_user } = appStore.getState().auth.user;
  const answer = await ask(postLogViewJourney, { id_user, id_journey: work.id_journey });
  if (isAccepted(answer)) dispatch(worksDispatcher.viewWork(work));
}
