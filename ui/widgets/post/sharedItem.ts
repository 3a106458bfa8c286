import type { TimelinePost } from '@/core/api/records/timelinePost';

/** Whether what a post shares was deleted since. */
export const isSharedItemDeleted = ({ source, data_ads, data_journey }: TimelinePost): boolean =>
  !!(source === 'ads' ? data_ads : data_journey)?.deleted_at;

/** Whether a post shares a listing, a work, a member or a performance. */
export const hasSharedItem = ({ source, additional_data: share }: TimelinePost): boolean =>
  share.type_post === 'share' &&
  (['ads', 'journey'].includes(source) || !!(share.id_ads || share.id_journey || share.id_user || share.id_schedule));
