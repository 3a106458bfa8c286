import { ask } from '@/core/api/ask';
import { deleteJourney } from '@/core/api/endpoints/portfolio';
import { isAccepted } from '@/core/api/envelope';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { deletePost } from '@/core/services/viewerChanges';

/** Deletes one of the member's own posts. It is off every list at once, and back with a word when that failed. */
export async function sendDeletion(post: Pick<TimelinePost, 'id_timeline' | 'id_journey'>): Promise<boolean> {
  let refusal: string | undefined;
  const isDeleted = await deletePost(post.id_timeline, async () => {
    const answer = await ask(deleteJourney, Number(post.id_journey));
    refusal = answer.message;
    return isAccepted(answer);
  });
  if (!isDeleted) alertMessage('', refusal);
  return isDeleted;
}
