import type { PostDraft } from '@/core/services/routeParams';
import type { GetParam } from '@/ui/kit/screenProps';

/** The post so far, as both steps to it receive it. */
export const draftParams = (getParam: GetParam): { draft: PostDraft } => ({
  draft: {
    description: getParam('description', ''),
    role: getParam<PostDraft['role']>('role', 'Community'),
    images: getParam<PostDraft['images']>('images', []),
    selectedIds: getParam<PostDraft['selectedIds']>('selectedIds', []),
  },
});
