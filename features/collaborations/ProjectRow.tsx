import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { AdRecord } from '@/core/api/records/adRecord';
import type { RootState } from '@/core/store/rootReducer';
import type { Id } from '@/core/util/read';
import { WP3, WP4 } from '@/core/util/sizes';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { CollaborationCard, CollaborationPlaceholder } from '@/ui/widgets/cards/CollaborationCard';

interface Props {
  ads: AdRecord;
  myId?: Id;
  navigateTo: NavigateTo;
}

/** A project in a list. Renders nothing if the member has deleted the project or is just deleting it. */
export const ProjectRow = memo(({ ads, myId, navigateTo }: Props) => {
  const isDeleted = useSelector(({ helper }: RootState) => helper.deletedCollabIds.includes(ads.id_ads));
  if (isDeleted) return null;
  return (
    <View style={styles.row}>
      <CollaborationCard ads={ads} myId={myId} navigateTo={navigateTo} />
    </View>
  );
});

export const ProjectPlaceholder = () => (
  <View style={styles.row}>
    <CollaborationPlaceholder isDetailed />
  </View>
);

const styles = StyleSheet.create({ row: { marginHorizontal: WP4, marginBottom: WP3 } });
