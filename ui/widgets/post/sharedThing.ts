import type { AdRecord } from '@/core/api/records/adRecord';
import type { Journey } from '@/core/api/records/journey';
import type { TimelinePost } from '@/core/api/records/timelinePost';

/** The record that a post carries of what it shares; members and performances have none. */
export function sharedRecordOf({ source, data_ads, data_journey }: TimelinePost): AdRecord | Journey | TimelinePost | undefined {
  if (source === 'ads') return data_ads;
  return source === 'journey' ? data_journey : undefined;
}

export const isSharedGone = (post: TimelinePost): boolean => !!sharedRecordOf(post)?.deleted_at;

/** Whether a post shares a listing, a work, a member or a performance. */
export const sharesItem = ({ source, additional_data: share }: TimelinePost): boolean =>
  share.type_post === 'share' &&
  (['ads', 'journey'].includes(source) || !!(share.id_ads || share.id_journey || share.id_user || share.id_schedule));
