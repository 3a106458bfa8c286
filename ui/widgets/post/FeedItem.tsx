import { useSelector } from 'react-redux';

import type { RootState } from '@/core/store/rootReducer';

import { PostCard } from './PostCard';
import type { PostCardProps } from './PostCard';

/** A post in a list. Renders nothing after the member has deleted the post. */
export function FeedItem(props: PostCardProps) {
  const isDeleted = useSelector(({ posts }: RootState) => posts[props.feed.id_timeline]?.isDeleted);
  return isDeleted ? null : <PostCard {...props} />;
}
