import type { TimelinePost } from '@/core/api/records/timelinePost';

/** A post's photos, as the picture viewer shows them. */
export const getImageFromFeed = ({ attachment, full_name: label, created_at: timeStamp }: TimelinePost) =>
  attachment
    .filter(({ attachment_type: type }) => type === 'photo')
    .map(({ attachment_file: url }) => ({ url, label, timeStamp }));
