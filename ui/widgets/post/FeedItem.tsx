import { useSelector } from 'react-redux';

import type { RootState } from '@/core/store/rootReducer';

import { PostCard } from './PostCard';
import type { PostCardProps } from './PostCard';

/** A row of the timeline. Deleted posts and records of other types stay in the list, but render nothing. */
export function FeedItem(props: PostCardProps) {
  const { type, id_timeline: id } = props.feed;
  const isDeleted = useSelector(({ posts }: RootState) => posts[id]?.isDeleted);
  return type !== 'post' || isDeleted ? null : <PostCard {...props} />;
}
