import { getFeedDetail } from '@/core/api/endpoints/timeline';
import { mapResult } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import { sendRequest } from '@/core/api/sendRequest';
import type { Id } from '@/core/util/read';

/**
 * Loads a post as the given viewer sees it. The service may leave out the post's id, but likes, shares and the Redux store
 * need the id. So this function adds it. If the post was deleted, the service may send an empty record. It has no author, and the
 * result is then `undefined`.
 */
export const fetchPost = async (id: Id, idViewer: Id | undefined): Promise<ApiResult<TimelinePost | undefined>> =>
  mapResult(await sendRequest(getFeedDetail, { id_timeline: id, id_user: idViewer }), (post) =>
    post.id_user ? { ...post, id_timeline: id } : undefined,
  );
