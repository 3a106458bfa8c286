import { memo } from 'react';
import { StyleSheet } from 'react-native';

import type { LuckyTovoMissionCategory } from '@/core/api/records/luckyTovoMission';
import { PALE_GREY } from '@/core/util/colors';
import { WP44 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import { Skeleton } from '@/ui/kit/states/Skeleton';

interface Props {
  /** `undefined` while loading. */
  category?: LuckyTovoMissionCategory;
  width?: number;
  onPress: (category: LuckyTovoMissionCategory) => void;
}

const NAMES: Readonly<Record<string, string | undefined>> = { daily: 'Misi harian', special: 'Misi spesial' };

/** Shows a category of missions as a picture. The picture already contains all texts, so the app doesn't render any. */
export const MissionCategoryCard = memo(function MissionCategoryCard({ category, width = WP44, onPress }: Props) {
  if (!category) return <Skeleton layout={[{ width, height: width, borderRadius: 8 }]} />;
  const name = NAMES[category.category] ?? 'Misi';
  return (
    <Touchable isLarge onPress={() => onPress(category)} accessibilityLabel={`${name}, ${category.free_point} poin`}>
      <Image source={{ uri: category.image }} size={width} imageStyle={styles.picture} />
    </Touchable>
  );
});

const styles = StyleSheet.create({ picture: { borderRadius: 8, backgroundColor: PALE_GREY } });
