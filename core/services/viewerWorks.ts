import { ask } from '@/core/api/ask';
import { postLogViewJourney } from '@/core/api/endpoints/logs';
import { postFeedLike } from '@/core/api/endpoints/timeline';
import { isAccepted } from '@/core/api/envelope';
import { appStore } from '@/core/store/store';
import { lookOfWork, worksDispatcher } from '@/core/store/works';
import type { WorkFacts } from '@/core/store/works';

import { createViewerWish, dispatchAsViewer } from './viewerChanges';

const like = createViewerWish();

/** Likes a member's song, video or artwork, or takes the like back, on every screen that shows it. */
export function likeWork(work: WorkFacts): Promise<boolean> {
  const { auth, works } = appStore.getState();
  const id = work.id_journey;
  const { isLiked } = lookOfWork(work, works[id]);
  const dispatch = dispatchAsViewer();
  return like(id, {
    isOn: isLiked,
    wanted: !isLiked,
    show: (isOn) => dispatch(worksDispatcher.likeWork(id, isOn)),
    send: async () =>
      isAccepted(
        await ask(postFeedLike, { related_to: 'id_journey', id_related_to: Number(id), id_user: auth.user.id_user }),
      ),
  });
}

/** Tells the service that a work was played or opened; once it has counted that, every screen shows the new number. */
export async function viewWork(work: WorkFacts): Promise<void> {
  const dispatch = dispatchAsViewer();
  const { id_user } = appStore.getState().auth.user;
  const answer = await ask(postLogViewJourney, { id_user, id_journey: work.id_journey });
  if (isAccepted(answer)) dispatch(worksDispatcher.viewWork(work));
}
