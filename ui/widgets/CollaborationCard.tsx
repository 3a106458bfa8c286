/*
 * Renders a collaboration ad as a card: the owner with avatar, job title, place and age, then the
 * ad's title and a row of profession chips. A placeholder with the same outer styles stands in
 * while ads load. Both are plain functions of their input, and neither handles presses, so a
 * parent that wants the card to open something must wrap it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { GUN_METAL, ICE_BLUE, PALE_BLUE_TWO, SHIP_GREY, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { WP05, WP1, WP105, WP2, WP3, WP4, WP5, WP75 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Avatar } from '@/ui/kit/Avatar';
import { Icon } from '@/ui/kit/Icon';
import { Skeleton } from '@/ui/kit/Skeleton';
import { Text } from '@/ui/kit/Text';

import { DottedLine } from './DottedLine';
import { explorePlaceholder } from './explorePlaceholder';
import { professionLabels } from './listingLabels';

/**
 * Read once when the module loads. `textContent` is a function that takes an optional width, while
 * the other three are used as finished layouts.
 */
const { title, subtitle, textContent, profesi } = explorePlaceholder.layout;

/**
 * Uses the real card's `card`, `head` and `chips` styles, so a change to their padding or gaps
 * affects both and the content doesn't shift sideways when it arrives.
 */
export const CollaborationPlaceholder = () => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Avatar isLoading size="small" />
      <Skeleton layout={[title, subtitle, subtitle]} />
    </View>
    <Skeleton layout={[textContent(WP75), textContent()]} />
    <Skeleton layout={[profesi, profesi, profesi]} containerStyle={styles.chips} />
  </View>
);

/** Who looks for whom, and for what. */
export function ExploreCollaborationItem({ ads }: { ads: AdRecord }) {
  // `additional_data` must be present, since destructuring throws on null or undefined. `location`
  // may be missing: a missing or empty name is shown as "Location".
  const { location, profession } = ads.additional_data;
  // The labels also serve as React keys below, so they should be distinct within an ad. An empty
  // list leaves out the whole row, and with it the gap it would add to the card.
  const professions = professionLabels(profession);
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Avatar image={ads.image || ads.profile_picture} size="small" />
        <View style={styles.owner}>
          <Text numberOfLines={1} size="mini" weight={500} color={GUN_METAL}>
            {ads.created_by}
          </Text>
          {ads.job_title ? (
            <Text numberOfLines={1} size="tiny" color={SHIP_GREY}>
              {ads.job_title}
            </Text>
          ) : null}
          <DottedLine parts={[location?.name || 'Location', ads.time_ago]} />
        </View>
        <Icon name="chevron-right" type="MaterialCommunityIcons" size="large" color={SHIP_GREY_CALM} />
      </View>
      <Text numberOfLines={3} size="mini" lineHeight={WP5} color={GUN_METAL}>
        {upperFirst(ads.title)}
      </Text>
      {professions.length > 0 && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
          {professions.map((name) => (
            <View key={name} style={styles.chip}>
              <Text size="tiny" color={SHIP_GREY}>
                {name}
              </Text>
            </View>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * `owner` takes the width left between avatar and chevron, which pushes the chevron to the right
 * edge and makes long names end in an ellipsis.
 */
const styles = StyleSheet.create({
  card: { padding: WP4, gap: WP3, borderRadius: 6, borderWidth: 1, borderColor: PALE_BLUE_TWO, backgroundColor: WHITE },
  head: { flexDirection: 'row', alignItems: 'center', gap: WP3 },
  owner: { flex: 1, gap: WP05 },
  chips: { flexDirection: 'row', gap: WP2 },
  chip: { paddingHorizontal: WP2, paddingVertical: WP1, borderRadius: WP105, backgroundColor: ICE_BLUE },
});
