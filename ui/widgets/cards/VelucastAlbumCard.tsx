import type { AdRecord } from '@/core/api/records/adRecord';
import { speakerDisplayName } from '@/core/util/speakerDisplayName';

import { ContentCard } from './ContentCard';

/** The card of a podcast album. */
export const VelucastAlbumCard = ({ ads, width }: { ads: AdRecord; width?: number }) => (
  <ContentCard title={ads.title} subtitle={speakerDisplayName(ads.speaker)} image={ads.image} imageWidth={width} />
);
