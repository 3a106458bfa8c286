import type { TimelinePost } from '@/core/api/records/timelinePost';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { ExploreComponent } from '../cards/ExploreComponent';
import { ProfileComponent } from '../people/ProfileComponent';
import { UnavailableContent } from '../share/UnavailableContent';

import { isSharedItemDeleted, hasSharedItem } from './sharedItem';

interface Props {
  post: TimelinePost;
  navigateTo: NavigateTo;
}

/** The content that a post shares: a listing, a work, a profile or a concert. */
export function PostSharedItem({ post, navigateTo }: Props) {
  const { additional_data: share, source, data_ads: listing } = post;
  if (!hasSharedItem(post)) return null;
  if (isSharedItemDeleted(post)) return <UnavailableContent />;
  if (source === 'ads' || share.id_ads) {
    // If a single podcast episode was shared, `listing` contains the whole album. So don't pass it on: without `data`,
    // `ExploreComponent` loads the record of the episode.
    const data = share.id_episode ? undefined : listing;
    const id = share.id_ads ?? listing?.id_ads ?? '';
    return <ExploreComponent id={id} id_episode={share.id_episode} data={data} navigateTo={navigateTo} />;
  }
  return (
    <ProfileComponent id={share.id_journey} id_artist={share.id_user} id_schedule={share.id_schedule} navigateTo={navigateTo} />
  );
}
