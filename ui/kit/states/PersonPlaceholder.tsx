import { WP10, WP2, WP3, WP4, WP40, WP60 } from '@/core/util/sizes';

import { Skeleton } from './Skeleton';

/** A skeleton with a profile picture and a name, for example for a member or the author of a comment. */
export const PersonPlaceholder = () => (
  <Skeleton
    containerStyle={{ paddingHorizontal: WP4, paddingVertical: WP3, minHeight: WP10 + 2 * WP3, justifyContent: 'center' }}
    layout={[
      { position: 'absolute', left: WP4, top: WP3, width: WP10, height: WP10, borderRadius: WP10 },
      { marginLeft: WP10 + WP3, width: WP40, height: WP3, marginBottom: WP2 },
      { marginLeft: WP10 + WP3, width: WP60, height: WP3 },
    ]}
  />
);
