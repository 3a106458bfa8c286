import type { FeedComment } from '@/core/api/records/feedComment';
import type { Id } from '@/core/util/read';

/**
 * Returns the comment with the viewer's like added or removed. `id` is the id of the comment itself or of one of its
 * replies.
 */
export function withLike(comment: FeedComment, id: Id, isLiked: boolean): FeedComment {
  if (comment.id_comment === id) {
    const change = Number(isLiked) - Number(comment.is_liked);
    return { ...comment, is_liked: isLiked, total_like: Math.max(0, comment.total_like + change) };
  }
  return { ...comment, reply_comment: comment.reply_comment.map((reply) => withLike(reply, id, isLiked)) };
}
