import { WP10, WP105, WP3, WP30, WP4, WP405, WP5, WP70 } from '@/core/util/sizes';
import { Skeleton } from '@/ui/kit/states/Skeleton';

const LEFT = WP10 + WP3;

/** The placeholder for one row in the list of chat rooms or contacts. */
const chatSkeletonLayout = [
  { position: 'absolute', left: WP4, top: WP3, width: WP10, height: WP10, borderRadius: WP5 },
  { width: WP30, height: WP5, marginLeft: LEFT, marginBottom: WP105 },
  { width: WP70, height: WP405, marginLeft: LEFT },
] as const;

export const CHAT_PLACEHOLDER = (
  <Skeleton layout={chatSkeletonLayout} containerStyle={{ paddingHorizontal: WP4, paddingVertical: WP3 }} />
);
