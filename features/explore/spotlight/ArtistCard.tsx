import { StyleSheet } from 'react-native';

import type { FollowEntry } from '@/core/api/records/followEntry';
import { WP2, WP20, WP3, WP30, WP40, WP5 } from '@/core/util/sizes';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { FollowItem } from '@/ui/widgets/people/FollowItem';

import { ExploreArtistItem } from '../ExploreArtistItem';

interface Props {
  /** `undefined` shows a placeholder. */
  ads: FollowEntry | undefined;
  /** Shows the artist as a row of a list instead of a tile. */
  simpleListItem?: boolean;
}

/** An artist with their genres. Other details, such as their job, aren't shown. */
export function ArtistCard({ ads, simpleListItem = false }: Props) {
  if (!ads) return <Skeleton layout={TILE} containerStyle={styles.tile} />;
  if (!simpleListItem) return <ExploreArtistItem ads={ads} />;
  const { id_user, full_name, profile_picture, verified_status, interest } = ads;
  return <FollowItem user={{ id_user, full_name, profile_picture, verified_status, interest }} />;
}

const styles = StyleSheet.create({
  tile: { width: WP40, alignItems: 'center' },
});

const TILE = [
  { width: WP40, height: WP40, borderRadius: WP20 },
  { width: WP30, height: WP3, marginTop: WP5 },
  { width: WP20, height: WP3, marginTop: WP2 },
];
