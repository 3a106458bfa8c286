import { StyleSheet, View } from 'react-native';

import type { FollowEntry } from '@/core/api/records/followEntry';
import { GUN_METAL, PALE_GREY, SHIP_GREY } from '@/core/util/colors';
import { WP05, WP100, WP2, WP3, WP4, WP40, WP5 } from '@/core/util/sizes';
import { titleCase } from '@/core/util/titleCase';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Image } from '@/ui/kit/pictures/Image';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';
import { explorePlaceholder } from '@/ui/widgets/cards/explorePlaceholder';

interface Props {
  /** `undefined` while loading. A placeholder is shown then. */
  ads?: FollowEntry;
  /** Shows the member as a row for a vertical list. By default, the member is shown as a card with a round picture. */
  simpleListItem?: boolean;
}

const { owner } = explorePlaceholder.layout;

const Line = ({ text }: { text: string }) =>
  text ? (
    <Text numberOfLines={1} size="tiny" color={SHIP_GREY}>
      {text}
    </Text>
  ) : null;

const Row = ({ ads }: Pick<Props, 'ads'>) => (
  <View style={styles.row}>
    <Avatar isLoading={!ads} image={ads?.profile_picture} size="small" />
    <Skeleton isLoading={!ads} layout={owner} containerStyle={styles.texts}>
      <Text numberOfLines={1} size="mini" weight={500} color={GUN_METAL}>
        {ads?.full_name}
      </Text>
      <Line text={ads?.job_title ?? ''} />
      <Line text={titleCase(ads?.city_name ?? '')} />
    </Skeleton>
  </View>
);

/** A member who is suggested for collaborations. */
export const CollaboratorCard = ({ ads, simpleListItem = false }: Props) => {
  if (simpleListItem) return <Row ads={ads} />;
  return (
    <View style={styles.card}>
      <View style={[styles.circle, ads && SHADOW_STYLE.shadowThin]}>
        {ads && <Image isPerson source={{ uri: ads.profile_picture }} size={WP40} imageStyle={styles.picture} />}
      </View>
      <Text centered numberOfLines={1} size="mini" weight={400} lineHeight={WP5} color={GUN_METAL} style={styles.name}>
        {ads ? ads.full_name : 'Collaborator Name'}
      </Text>
      <Text centered numberOfLines={1} size="tiny" color={SHIP_GREY} style={styles.job}>
        {ads ? ads.job_title : 'Job Title'}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, paddingHorizontal: WP4, paddingVertical: WP2 },
  texts: { flex: 1, gap: WP05 },
  card: { width: WP40 },
  circle: { width: WP40, height: WP40, borderRadius: WP100, backgroundColor: PALE_GREY },
  picture: { borderRadius: WP100 },
  name: { marginTop: WP3 },
  job: { marginTop: WP05 },
});
