import { StyleSheet } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { isRecent, toNormalDate } from '@/core/util/dates';
import { WP12, WP35 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';
import { ContentCard } from '@/ui/widgets/cards/ContentCard';
import { joinParts } from '@/ui/widgets/share/sharedCardDefinition';

const NEW = require('@/assets/icons/labelNew3.png');
const ASPECT_RATIO = 2.5;

/** The card of an event. Takes up nearly the full width of the screen. */
export const ExploreEventItem = ({ ads }: { ads: AdRecord }) => (
  <ContentCard
    title={ads.title}
    subtitle={joinParts(toNormalDate(ads.additional_data.date?.start), ads.additional_data.location?.name)}
    image={ads.image}
    imageWidth={ASPECT_RATIO * WP35}
    aspectRatio={ASPECT_RATIO}
    overlay={isRecent(ads.updated_at) && <Image source={NEW} size={WP12} aspectRatio={2.75} style={styles.mark} />}
  />
);

const styles = StyleSheet.create({ mark: { position: 'absolute', left: 0, bottom: 0 } });
