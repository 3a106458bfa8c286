import type { TimelinePost } from '@/core/api/records/timelinePost';

/** Returns true if the content that the post shares has been deleted. */
export const isSharedItemDeleted = ({ source, data_ads, data_journey }: TimelinePost): boolean =>
  !!(source === 'ads' ? data_ads : data_journey)?.deleted_at;

/** Returns true if the post shares a listing, work, profile or concert. */
export const hasSharedItem = ({ source, additional_data: share }: TimelinePost): boolean =>
  share.type_post === 'share' &&
  (['ads', 'journey'].includes(source) || !!(share.id_ads || share.id_journey || share.id_user || share.id_schedule));
