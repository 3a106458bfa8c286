import type { ReactElement } from 'react';

import type { AdRecord } from '@/core/api/records/adRecord';
import type { ExploreArtist } from '@/core/api/records/exploreContent';
import { toNormalDate } from '@/core/util/dates';
import type { Id } from '@/core/util/read';
import { WP44, WP70 } from '@/core/util/sizes';
import { speakerDisplayName } from '@/core/util/speakerDisplayName';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { ExploreCollaborationItem } from '@/ui/widgets/cards/CollaborationCard';
import { ContentCard } from '@/ui/widgets/cards/ContentCard';
import { DotSeparatedText } from '@/ui/widgets/cards/DotSeparatedText';
import { daysLeftLabel, endedLabel, EVENT_LABEL, recordingLabel, seatsLabel } from '@/ui/widgets/cards/listingLabels';
import { VelucastAlbumCard } from '@/ui/widgets/cards/VelucastAlbumCard';
import { openVideo } from '@/ui/widgets/openVideo';

import { ExploreArtistItem } from './ExploreArtistItem';

export interface ExploreCard {
  id: Id;
  element: ReactElement;
  open: (navigateTo: NavigateTo) => void;
}

/** Each function creates the card for one kind of content on the explore screen. `open` opens this content. */
export const exploreCards = {
  artist: (ads: ExploreArtist): ExploreCard => ({
    id: ads.id_user,
    element: <ExploreArtistItem ads={ads} />,
    open: (navigateTo) => navigateTo('ProfileScreenNoTab', { idUser: ads.id_user }),
  }),

  session: (ads: AdRecord): ExploreCard => ({
    id: ads.id_ads,
    element: (
      <ContentCard
        title={ads.title}
        subtitle={speakerDisplayName(ads.speaker)}
        image={ads.image}
        label={seatsLabel(ads)}
        labelBottom={recordingLabel(ads)}
      />
    ),
    open: (navigateTo) => navigateTo('SessionDetail', { id_ads: ads.id_ads }),
  }),

  podcast: (ads: AdRecord): ExploreCard => ({
    id: ads.id_ads,
    element: <VelucastAlbumCard ads={ads} />,
    open: (navigateTo) => navigateTo('VelucastDetail', { id_ads: ads.id_ads }),
  }),

  video: (ads: AdRecord): ExploreCard => ({
    id: ads.id_ads,
    element: (
      <ContentCard
        title={ads.title}
        subtitle={<DotSeparatedText parts={[toNormalDate(ads.created_at), ads.additional_data.video_duration ?? '']} />}
        image={ads.image}
        imageWidth={WP70}
        aspectRatio={16 / 9}
      />
    ),
    open: (navigateTo) => openVideo(ads, navigateTo),
  }),

  eventAudition: (ads: AdRecord): ExploreCard => ({
    id: ads.id_ads,
    element: (
      <ContentCard
        title={ads.title}
        image={ads.image}
        label={daysLeftLabel(ads)}
        {...(ads.category === 'event' && EVENT_LABEL)}
        labelBottom={endedLabel(ads)}
      />
    ),
    open: (navigateTo) => navigateTo('SubmissionPreview', { id_ads: ads.id_ads }),
  }),

  collaboration: (ads: AdRecord): ExploreCard => ({
    id: ads.id_ads,
    element: <ExploreCollaborationItem ads={ads} />,
    open: (navigateTo) => navigateTo('CollaborationPreview', { id: ads.id_ads }),
  }),

  news: (ads: AdRecord): ExploreCard => ({
    id: ads.id_ads,
    element: (
      <ContentCard
        title={ads.title}
        titleLine={3}
        subtitle={ads.mins_read}
        image={ads.image}
        imageWidth={WP44}
        aspectRatio={156 / 116}
      />
    ),
    open: (navigateTo) => navigateTo('AdsDetailScreen', { id_ads: ads.id_ads }),
  }),
};
