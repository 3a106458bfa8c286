import { useSelector } from 'react-redux';

import type { RootState } from '@/core/store/rootReducer';

import { PostCard } from './PostCard';
import type { PostCardProps } from './PostCard';

/** A row of the timeline. Renders nothing for a deleted post, or for an entry of the timeline that isn't a post. */
export function FeedItem(props: PostCardProps) {
  const { type, id_timeline: id } = props.feed;
  const isDeleted = useSelector(({ posts }: RootState) => posts[id]?.isDeleted);
  return type !== 'post' || isDeleted ? null : <PostCard {...props} />;
}
