import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { GUN_METAL, ICE_BLUE, REDDISH, SHIP_GREY, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { thousandSeparator } from '@/core/util/money';
import type { Id } from '@/core/util/read';
import { WP05, WP1, WP105, WP15, WP2, WP3, WP4, WP5, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Badge } from '@/ui/kit/layout/Badge';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Icon } from '@/ui/kit/pictures/Icon';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

import { DotSeparatedText } from './DotSeparatedText';
import { explorePlaceholder } from './explorePlaceholder';
import { professionLabels } from './listingLabels';

const { owner, title, profesi } = explorePlaceholder.layout;
const BADGE = { width: WP15, height: WP6 };
const DETAIL = { width: WP15, height: WP5 };

/** Shown while a project is loading. `isDetailed` adds the badge and the footer that cards have in lists of projects. */
export const CollaborationPlaceholder = ({ isDetailed = false }: { isDetailed?: boolean }) => (
  <View style={[styles.card, SHADOW_STYLE.shadowThin]}>
    <View style={styles.head}>
      <Avatar isLoading size="small" />
      <Skeleton layout={owner} containerStyle={styles.owner} />
      {isDetailed && <Skeleton layout={[BADGE]} />}
    </View>
    <Skeleton layout={[title]} />
    <Skeleton layout={[profesi, profesi, profesi]} containerStyle={styles.chips} />
    {isDetailed && <Skeleton layout={[DETAIL, DETAIL, DETAIL]} containerStyle={styles.footer} />}
  </View>
);

interface FrameProps {
  ads: AdRecord;
  picture: string;
  /** The project's city, and how long ago the project was published. */
  details: readonly [string | undefined, string];
  /** Shown to the right of the project's author. */
  end: ReactNode;
  /** Shown below the professions. */
  children?: ReactNode;
}

/**
 * The common part of `ExploreCollaborationItem` and `CollaborationCard`: the author, the title, and the professions that the
 * project is looking for.
 */
function Project({ ads, picture, details: [city, age], end, children }: FrameProps) {
  const professions = professionLabels(ads.additional_data.profession);
  return (
    <View style={[styles.card, SHADOW_STYLE.shadowThin]}>
      <View style={styles.head}>
        <Avatar image={picture} size="small" />
        <View style={styles.owner}>
          <Text numberOfLines={1} size="mini" weight={500} lineHeight={WP5} color={GUN_METAL}>
            {ads.created_by}
          </Text>
          {ads.job_title ? (
            <Text numberOfLines={1} size="tiny" lineHeight={WP4} color={SHIP_GREY}>
              {ads.job_title}
            </Text>
          ) : null}
          <DotSeparatedText parts={[city || 'Location', age]} />
        </View>
        {end}
      </View>
      <Text numberOfLines={3} size="mini" lineHeight={WP5} color={GUN_METAL}>
        {ads.title}
      </Text>
      {professions.length > 0 && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
          {professions.map((name, index) => (
            <View key={index} style={styles.chip}>
              <Text size="tiny" lineHeight={WP4} color={SHIP_GREY}>
                {name}
              </Text>
            </View>
          ))}
        </ScrollView>
      )}
      {children}
    </View>
  );
}

/** The short card of a project, for screens that also show other kinds of content. */
export const ExploreCollaborationItem = ({ ads }: { ads: AdRecord }) => (
  <Project
    ads={ads}
    picture={ads.image || ads.profile_picture}
    details={[ads.additional_data.location?.name, ads.time_ago]}
    end={<Icon name="chevron-right" type="MaterialCommunityIcons" size="large" color={SHIP_GREY_CALM} />}
  />
);

const Detail = ({ icon, text }: { icon: string; text: string }) => (
  <View style={styles.fact}>
    <Icon centered name={icon} type="MaterialCommunityIcons" size="mini" color={SHIP_GREY_CALM} />
    <Text numberOfLines={1} size="tiny" color={SHIP_GREY} style={styles.factText}>
      {text}
    </Text>
  </View>
);

const SHARE = (
  <>
    <Icon centered name="share-variant" type="MaterialCommunityIcons" size="mini" color={SHIP_GREY_CALM} />
    <Text size="tiny" color={SHIP_GREY}>
      Share
    </Text>
  </>
);

interface Props {
  ads: AdRecord;
  /** The viewer's id. If set, the viewer's own projects have the badge "Lihat" (view) instead of "Join". */
  myId?: Id;
  navigateTo: NavigateTo;
}

/**
 * The full card of a project, for lists of projects. Unlike `ExploreCollaborationItem`, it has a badge, the numbers of views
 * and comments, and a share button.
 */
export const CollaborationCard = ({ ads, myId, navigateTo }: Props) => {
  const { id_ads: id, id_user: idAuthor, total_comment: comments, total_view: views } = ads;
  return (
    <View>
      <Touchable isLarge onPress={() => navigateTo('CollaborationPreview', { id })} style={styles.whole}>
        <Project
          ads={ads}
          picture={ads.profile_picture}
          details={[ads.city_name, ads.time_ago || '0 hari lalu']}
          end={
            <Badge color={REDDISH} textColor={WHITE} textSize="tiny" textWeight={500} padding={[WP105, WP3]}>
              {myId && myId === idAuthor ? 'Lihat' : 'Join'}
            </Badge>
          }
        >
          <View style={styles.footer}>
            <Detail icon="eye-outline" text={thousandSeparator(views) ?? ''} />
            <Detail icon="comment-outline" text={comments ? `${thousandSeparator(comments)} Komentar` : 'Berikan Komentar'} />
            {/* Invisible. Reserves space for the share button. It can't be inside the card, because the card is a button. */}
            <View aria-hidden style={[styles.share, styles.unseen]}>
              {SHARE}
            </View>
          </View>
        </Project>
      </Touchable>
      <Touchable
        onPress={() => navigateTo('ShareScreen', { id, type: 'explore', title: 'Bagikan Collaboration' })}
        style={[styles.share, styles.corner]}
      >
        {SHARE}
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { padding: WP4, gap: WP3, borderRadius: 12, backgroundColor: WHITE },
  head: { flexDirection: 'row', alignItems: 'center', gap: WP3 },
  owner: { flex: 1, gap: WP05 },
  chips: { flexDirection: 'row', gap: WP2 },
  chip: { paddingHorizontal: WP2, paddingVertical: WP1, borderRadius: WP105, backgroundColor: ICE_BLUE },
  whole: { borderRadius: 12 },
  footer: { flexDirection: 'row', justifyContent: 'space-between', gap: WP2 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: WP1, flexShrink: 1 },
  factText: { flexShrink: 1 },
  share: { flexDirection: 'row', alignItems: 'center', gap: WP1 },
  unseen: { opacity: 0 },
  // Extends to the lower edge of the card, so that the button is high enough to be pressed easily.
  corner: { position: 'absolute', right: WP4, bottom: 0, paddingVertical: WP4 },
});
