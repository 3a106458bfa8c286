import type { AlbumListing } from '@/core/api/records/sessionListing';
import { speakerDisplayName } from '@/core/util/speakerDisplayName';

import { ContentCard } from './ContentCard';

/** A podcast album. */
export const VelucastAlbumCard = ({ ads }: { ads: AlbumListing }) => (
  <ContentCard title={ads.title} subtitle={speakerDisplayName(ads.speaker)} image={ads.image} />
);
