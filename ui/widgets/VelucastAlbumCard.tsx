import type { AdRecord } from '@/core/api/records/adRecord';
import { speakerDisplayName } from '@/core/util/speakerDisplayName';

import { ContentCard } from './ContentCard';

/** A podcast album. */
export const VelucastAlbumCard = ({ ads }: { ads: AdRecord }) => (
  <ContentCard title={ads.title} subtitle={speakerDisplayName(ads.speaker)} image={ads.image} />
);
