import { deleteJourney } from '@/core/api/endpoints/portfolio';
import { isAccepted } from '@/core/api/envelope';
import { isTimelinePost } from '@/core/api/records/timelinePost';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { reportChange } from '@/core/services/changes/ownChanges';
import { endSong } from '@/core/store/endSong';
import { postsDispatcher } from '@/core/store/posts';
import { appStore } from '@/core/store/store';

/**
 * Deletes one of the member's own posts. The post disappears from all lists immediately. If the request fails, the post
 * appears again, and an error message is shown.
 */
export async function deleteOwnPost(post: TimelinePost): Promise<void> {
  const { id_timeline: id, data_journey: inner } = post;
  const { id_journey: shared } = (inner && isTimelinePost(inner) ? inner : post).additional_data;
  if (shared) endSong(shared);
  appStore.dispatch(postsDispatcher.changePost(id, { isDeleted: true }));
  const response = await sendRequest(deleteJourney, Number(post.id_journey));
  if (isAccepted(response)) {
    reportChange({ kind: 'post', deletedId: id });
  } else {
    appStore.dispatch(postsDispatcher.changePost(id, { isDeleted: false }));
    alertMessage(null, response.message);
    // Load the posts again. If the response was lost, the post may still have been deleted.
    reportChange({ kind: 'post' });
  }
}
