import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { GUN_METAL, ORANGE_BRIGHT_DARK, PALE_BLUE_TWO, PALE_GREY, SHIP_GREY } from '@/core/util/colors';
import { daysRemaining, toNormalDate } from '@/core/util/dates';
import { WP1, WP2, WP25, WP35, WP4, WP44, WP95 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';
import { joinParts } from '@/ui/widgets/share/sharedCardDefinition';

import { AdChips, AdDetailItem, AdPicture, AdRow } from './AdRow';

interface CardProps {
  ads: AdRecord;
  navigateTo: NavigateTo;
}

const SHOWN_PROFESSIONS = 4;
const MORE = 'More...';

const open =
  ({ ads, navigateTo }: CardProps) =>
  () =>
    navigateTo('AdsDetailScreenNoTab', { id_ads: ads.id_ads });

const AnnouncementAdItem = (card: CardProps) => (
  <Image
    source={{ uri: card.ads.image }}
    size={WP95}
    aspectRatio={5 / 2}
    accessibilityLabel={card.ads.title}
    onPress={open(card)}
    style={styles.announcement}
    imageStyle={styles.poster}
  />
);

const BandAdItem = (card: CardProps) => (
  <Touchable isLarge onPress={open(card)} style={styles.band}>
    <AdPicture ads={card.ads} width={WP44} />
    <Text centered numberOfLines={2} size="mini" weight={500} color={GUN_METAL} style={styles.name}>
      {card.ads.title}
    </Text>
    <Text centered numberOfLines={2} size="xmini" color={SHIP_GREY}>
      {card.ads.additional_data.genre?.join(', ')}
    </Text>
  </Touchable>
);

function CollaborationAdItem({ ads, navigateTo }: CardProps) {
  const {
    day_left: days = -1,
    additional_data: { location, profession = [] },
  } = ads;
  const names = profession.map(({ name }) => name);
  const chips = names.length > SHOWN_PROFESSIONS ? [...names.slice(0, SHOWN_PROFESSIONS - 1), MORE] : names;
  return (
    <AdRow ads={ads} width={WP35} aspectRatio={35 / 25} onPress={() => navigateTo('CollaborationPreview', { id: ads.id_ads })}>
      <AdDetailItem>{days >= 0 ? `${days} days left` : undefined}</AdDetailItem>
      <AdDetailItem>{location?.name}</AdDetailItem>
      {chips.length > 0 && (
        <AdChips>
          <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip} contentContainerStyle={styles.chips}>
            {chips.map((name, index) => (
              <View key={index} style={[styles.chip, name === MORE && styles.more]}>
                <Text size="tiny" color={SHIP_GREY}>
                  {name}
                </Text>
              </View>
            ))}
          </ScrollView>
        </AdChips>
      )}
    </AdRow>
  );
}

const EventAdItem = (card: CardProps) => (
  <AdRow ads={card.ads} width={WP35} onPress={open(card)}>
    <AdDetailItem lines={2}>
      {joinParts(toNormalDate(card.ads.additional_data.date?.start), card.ads.additional_data.location?.name)}
    </AdDetailItem>
  </AdRow>
);

function SubmissionAdItem(card: CardProps) {
  const {
    is_premium: isPremium,
    additional_data: { benefit: [benefit] = [], location, date },
  } = card.ads;
  const days = daysRemaining(date?.end) ?? -1;
  return (
    <AdRow
      ads={card.ads}
      width={WP25}
      onPress={open(card)}
      badge={isPremium && <Image source={require('@/assets/icons/badgePremium.png')} size={WP4} accessibilityLabel="Premium" />}
    >
      <AdDetailItem icon={<Image source={require('@/assets/icons/icBenefits.png')} size={WP4} />}>{benefit}</AdDetailItem>
      <AdDetailItem>{location?.name}</AdDetailItem>
      {days >= 0 && (
        <AdChips>
          <View style={[styles.chip, styles.days]}>
            <Text size="tiny" color={ORANGE_BRIGHT_DARK}>
              {`${days} Days Left`}
            </Text>
          </View>
        </AdChips>
      )}
    </AdRow>
  );
}

/** Maps each category to the component that shows a listing of this category. */
export const adCards: Readonly<Record<string, ((card: CardProps) => ReactElement) | undefined>> = {
  announcement: AnnouncementAdItem,
  band: BandAdItem,
  collaboration: CollaborationAdItem,
  submission: SubmissionAdItem,
  event: EventAdItem,
};

const styles = StyleSheet.create({
  announcement: { marginTop: WP4 },
  poster: { borderRadius: 8, borderWidth: 1, borderColor: PALE_BLUE_TWO },
  band: { width: WP44, gap: WP1, marginLeft: WP4, marginTop: WP4 },
  name: { marginTop: WP1 },
  strip: { flexGrow: 0 },
  chips: { alignItems: 'flex-start', gap: WP1 },
  chip: { paddingHorizontal: WP2, paddingVertical: WP1, borderWidth: 1, borderColor: PALE_BLUE_TWO, borderRadius: 6 },
  more: { backgroundColor: PALE_GREY },
  days: { borderColor: ORANGE_BRIGHT_DARK },
});
