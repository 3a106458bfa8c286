import type { PostDraft } from '@/core/store/publication';
import type { GetParam } from '@/ui/kit/screen/screenProps';

/** The post so far, as both steps to it receive it. */
export const draftParams = (getParam: GetParam<'FeedPostScreen'>): { draft: PostDraft } => ({
  draft: {
    description: getParam('description', ''),
    role: getParam('role', 'Community'),
    images: getParam('images', []),
    selectedIds: getParam('selectedIds', []),
  },
});
