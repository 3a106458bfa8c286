import type { PostDraft } from '@/core/store/publication';
import type { GetParam } from '@/ui/kit/screen/screenProps';

/** Returns the draft of a post from the route's parameters. Both screens for creating a post use this function. */
export const draftParams = (getParam: GetParam<'FeedPostScreen'>): { draft: PostDraft } => ({
  draft: {
    description: getParam('description', ''),
    role: getParam('role', 'Community'),
    images: getParam('images', []),
    selectedIds: getParam('selectedIds', []),
  },
});
