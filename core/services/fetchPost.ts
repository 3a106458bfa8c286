import { sendRequest } from '@/core/api/sendRequest';
import { getFeedDetail } from '@/core/api/endpoints/timeline';
import { mapResult } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import type { Id } from '@/core/util/read';

/** One post, as its viewer has it. Its record may lack the id, under which it is liked, shared and kept in the store. */
export const fetchPost = async (id: Id, idViewer: Id | undefined): Promise<ApiResult<TimelinePost>> =>
  mapResult(await sendRequest(getFeedDetail, { id_timeline: id, id_user: idViewer }), (post) => ({ ...post, id_timeline: id }));
