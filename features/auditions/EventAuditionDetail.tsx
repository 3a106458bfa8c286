import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import {
  CLEAR_BLUE,
  GUN_METAL,
  NAVY_DARK,
  PALE_BLUE,
  PALE_LIGHT_BLUE_TWO,
  PUMPKIN_LIGHT,
  SHIP_GREY,
  SHIP_GREY_CALM,
  WHITE,
} from '@/core/util/colors';
import { WP05, WP1, WP100, WP2, WP20, WP3, WP4, WP40, WP6 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { windowWidth } from '@/core/util/window';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Badge } from '@/ui/kit/layout/Badge';
import { ExpandablePanel } from '@/ui/kit/layout/ExpandablePanel';
import { Icon } from '@/ui/kit/pictures/Icon';
import { HeaderImage } from '@/ui/kit/screen/HeaderImage';
import { BulletLines } from '@/ui/kit/texts/BulletLines';
import { Text } from '@/ui/kit/texts/Text';
import { ListingPicture } from '@/ui/widgets/cards/ListingPicture';

import { AuditionHtml, AuditionSection } from './AuditionSection';
import { hasEnded, isEvent, statusLine } from './auditionState';
import { ReferenceCard } from './ReferenceCard';

/** The height of a collapsed description: five lines of `AuditionHtml`. */
const COLLAPSED_HEIGHT = 0.225 * windowWidth;

interface Props {
  ads: AdRecord;
}

function Summary({ ads }: Props) {
  const isOver = hasEnded(ads);
  const status = statusLine(ads);
  return (
    <View>
      <HeaderImage
        source={isOver ? require('@/assets/images/bgSubmissionExpired.png') : require('@/assets/images/bgSubmission.png')}
        aspectRatio={30 / 13}
      />
      <View style={styles.summary}>
        <View style={styles.poster}>
          <ListingPicture image={ads.image} />
        </View>
        {(ads.is_premium || isOver) && (
          <View style={styles.badges}>
            {ads.is_premium && (
              <Badge color={PUMPKIN_LIGHT} textColor={GUN_METAL} textSize="tiny" padding={[WP05, WP2]}>
                Premium User
              </Badge>
            )}
            {isOver && (
              <Badge color={PALE_LIGHT_BLUE_TWO} textColor={NAVY_DARK} textSize="tiny" padding={[WP05, WP2]}>
                Telah Berakhir
              </Badge>
            )}
          </View>
        )}
        <Text centered role="heading" size="large" weight={600} color={GUN_METAL}>
          {upperFirst(ads.title)}
        </Text>
        <Text centered size="mini" color={SHIP_GREY}>
          {`${isEvent(ads) ? 'Event' : 'Promoted'} by ${ads.created_by}`}
        </Text>
        {status ? (
          <View style={styles.status}>
            <Icon centered type="MaterialCommunityIcons" name="calendar-blank" size="mini" color={SHIP_GREY_CALM} />
            <Text centered size="mini" color={SHIP_GREY} style={styles.statusText}>
              {status}
            </Text>
          </View>
        ) : null}
      </View>
    </View>
  );
}

function EventDetails({ ads: { additional_data: additional } }: Props) {
  const { specification, location } = additional;
  return (
    <>
      {specification && (
        <AuditionSection title="Tiket:">
          <AuditionHtml html={specification} />
        </AuditionSection>
      )}
      {location && (
        <AuditionSection title="Venue & Lokasi:">
          <Text size="mini" color={SHIP_GREY}>
            {location.name}
          </Text>
          {location.link ? (
            <Touchable role="link" onPress={() => NavigateToInternalBrowser({ url: location.link })} style={styles.link}>
              <Text size="mini" weight={400} color={CLEAR_BLUE}>
                Lihat lokasi
              </Text>
            </Touchable>
          ) : null}
        </AuditionSection>
      )}
    </>
  );
}

function AuditionDetails({ ads: { additional_data: additional } }: Props) {
  const { benefit = [], terms_condition: terms, genre = [] } = additional;
  return (
    <>
      {benefit.length > 0 && (
        <AuditionSection title="Benefits:">
          <View>
            <BulletLines lines={benefit} />
          </View>
        </AuditionSection>
      )}
      {terms && (
        <AuditionSection title="Syarat & Ketentuan:">
          <ExpandablePanel more="Lihat Syarat & Ketentuan" less="Sembunyikan">
            <AuditionHtml html={terms} />
          </ExpandablePanel>
        </AuditionSection>
      )}
      {genre.length > 0 && (
        <AuditionSection title="Category:">
          <View style={styles.genres}>
            {genre.map((name) => (
              <Badge key={name} color={PALE_BLUE} textColor={GUN_METAL} textSize="xmini">
                {upperFirst(name)}
              </Badge>
            ))}
          </View>
        </AuditionSection>
      )}
    </>
  );
}

/** The whole description of an event or audition. Sections without content are left out. */
export function EventAuditionDetail({ ads }: Props) {
  const { submission_reference: reference } = ads.additional_data;
  return (
    <>
      <Summary ads={ads} />
      <View style={styles.sections}>
        {isEvent(ads) ? <EventDetails ads={ads} /> : <AuditionDetails ads={ads} />}
        {ads.description ? (
          <AuditionSection title={`Tentang ${isEvent(ads) ? 'Event' : 'Submission'} ini`}>
            <ExpandablePanel more="Selengkapnya" less="Tampilkan sedikit" collapsedHeight={COLLAPSED_HEIGHT}>
              <AuditionHtml html={ads.description} />
            </ExpandablePanel>
          </AuditionSection>
        ) : null}
        {reference && <ReferenceCard reference={reference} />}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  // Moves the poster over the lower edge of the header picture, whose aspect ratio is 30:13.
  summary: { alignItems: 'center', gap: WP2, marginTop: WP20 - (WP100 * 13) / 30, paddingHorizontal: WP4 },
  poster: { width: WP40, borderRadius: WP2, overflow: 'hidden', marginBottom: WP2, backgroundColor: WHITE },
  badges: { flexDirection: 'row', gap: WP2 },
  status: { flexDirection: 'row', alignItems: 'center', gap: WP2 },
  statusText: { flexShrink: 1 },
  sections: { gap: WP6, paddingHorizontal: WP4, paddingVertical: WP6 },
  link: { alignSelf: 'flex-start', paddingVertical: WP1 },
  genres: { flexDirection: 'row', flexWrap: 'wrap', gap: WP2, paddingRight: WP3 },
});
