import type { SharedPortfolioItem } from '@/core/api/records/sharedPortfolioItem';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import { monthToMonthYear } from '@/core/util/dates';
import { toWebUrl } from '@/core/util/isWebUrl';
import { upperFirst } from '@/core/util/upperFirst';
import { TOUCH_OPACITY } from '@/ui/kit/layout/sharedStyles';

import { LinkedVideoLayout, PictureLayout } from './mediaLayouts';
import { joinParts } from './sharedCardDefinition';
import type { SharedCardDefinition } from './sharedCardDefinition';

/**
 * Returns the host of a video's URL. For all YouTube URLs, such as those of youtu.be, returns "youtube.com". Only checks the
 * host, because the rest of the URL can contain the name of another site. Doesn't use `new URL`, which throws an error if the
 * URL is invalid.
 */
function siteOf(url: string | undefined): string {
  const [, host = ''] = /^https?:\/\/(?:[^/?#\\]*@)?([^/?#\\:]+)/i.exec(toWebUrl(url) ?? '') ?? [];
  return /(?:^|\.)(?:youtube(?:-nocookie)?\.com|youtu\.be)$/i.test(host) ? 'youtube.com' : host.toLowerCase();
}

const artworkOf = ({ attachment }: SharedPortfolioItem) => attachment?.[0]?.attachment_file;

const experience: Pick<SharedCardDefinition<SharedPortfolioItem>, 'label' | 'image' | 'opacity' | 'open'> = {
  label: 'Experience',
  opacity: TOUCH_OPACITY,
  image: ({ additional_data: data }) => data.media?.[0],
  open: (data, navigateTo) => navigateTo('DetailExperienceScreen', { data }),
};

/**
 * Defines the card for each `type` of shared work or profile. Songs and announced concerts aren't included, because their
 * cards are separate components.
 */
export const PORTFOLIO_CARDS: Readonly<Record<string, SharedCardDefinition<SharedPortfolioItem> | undefined>> = {
  visual_art: {
    layout: PictureLayout,
    opacity: TOUCH_OPACITY,
    image: artworkOf,
    subtitle: () => 'Artwork & Gallery',
    open: (item, navigateTo) => navigateTo('GalleryScreen', { images: [{ url: artworkOf(item), title: item.title }] }),
  },
  video: {
    layout: LinkedVideoLayout,
    opacity: TOUCH_OPACITY,
    image: ({ additional_data: data }) => data.url_video,
    subtitle: ({ additional_data: data }) => siteOf(data.url_video),
    open: ({ additional_data: data }) => NavigateToInternalBrowser({ url: data.url_video }, { isLogged: true }),
  },
  music_journey: {
    ...experience,
    // Music experiences have no title, so show the member's role.
    title: ({ additional_data: data, title }) => title || data.role || '',
    subtitle: ({ additional_data: data }) => data.company ?? '',
  },
  performance_journey: {
    ...experience,
    subtitle: ({ additional_data: data }) => joinParts(monthToMonthYear(data.event_date), upperFirst(data.event_location ?? '')),
  },
  artist_spotlight: {
    label: 'Visit Profile',
    hasRoundPicture: true,
    image: (member) => member.image,
    title: (member) => member.full_name,
    subtitle: ({ interest }) => interest.join(', '),
    open: ({ id_user: idUser }, navigateTo) => navigateTo('ProfileScreenNoTab', { idUser }),
  },
};
