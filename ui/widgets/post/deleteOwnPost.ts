import { deleteJourney } from '@/core/api/endpoints/portfolio';
import { getUserFeed } from '@/core/api/endpoints/timeline';
import { isAccepted } from '@/core/api/envelope';
import { isTimelinePost } from '@/core/api/records/timelinePost';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { idempotentDelete } from '@/core/services/changes/idempotentDelete';
import { deletePost } from '@/core/services/changes/viewerChanges';
import { findRecord } from '@/core/services/loading/findRecord';
import { endSong } from '@/core/store/endSong';
import type { Id } from '@/core/util/read';

/**
 * Deletes one of the member's own posts. The post disappears from all lists immediately. If the request fails, the post
 * appears again, an error message is shown, and the function resolves with false.
 */
export async function deleteOwnPost(post: TimelinePost): Promise<boolean> {
  const { data_journey: inner } = post;
  const { id_journey: shared } = (inner && isTimelinePost(inner) ? inner : post).additional_data;
  if (shared) endSong(shared);
  const remove = idempotentDelete<Id | number>(deleteJourney, () =>
    findRecord(post.id_timeline, {
      load: (page) => sendRequest(getUserFeed, { timeline_from: post.id_user, id_user: post.id_user, ...page }),
      keyExtractor: ({ id_timeline: id }) => id,
      endsOnEmptyPage: true,
    }),
  );
  let refusal: string | undefined;
  const isDeleted = await deletePost(post.id_timeline, async () => {
    const response = await sendRequest(remove, Number(post.id_journey));
    refusal = response.message;
    return isAccepted(response);
  });
  if (!isDeleted) alertMessage('', refusal);
  return isDeleted;
}
