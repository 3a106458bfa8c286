import { ask } from '@/core/api/ask';
import { deleteJourney } from '@/core/api/endpoints/portfolio';
import { isAccepted } from '@/core/api/envelope';
import { isTimelinePost } from '@/core/api/records/timelinePost';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { deletePost } from '@/core/services/viewerChanges';
import { songDispatcher } from '@/core/store/song';
import { appStore } from '@/core/store/store';

/** Deletes one of the member's own posts. It is off every list at once, and back with a word when that failed. */
export async function sendDeletion(post: TimelinePost): Promise<boolean> {
  const { data_journey: inner } = post;
  const { id_journey: shared } = (inner && isTimelinePost(inner) ? inner : post).additional_data;
  if (shared) appStore.dispatch(songDispatcher.endSong(shared));
  let refusal: string | undefined;
  const isDeleted = await deletePost(post.id_timeline, async () => {
    const answer = await ask(deleteJourney, Number(post.id_journey));
    refusal = answer.message;
    return isAccepted(answer);
  });
  if (!isDeleted) alertMessage('', refusal);
  return isDeleted;
}
