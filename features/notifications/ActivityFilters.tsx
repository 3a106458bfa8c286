import { memo } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { WHITE } from '@/core/util/colors';
import { WP2, WP3, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { MenuOptions } from '@/ui/kit/menus/MenuOptions';
import { FilterChip } from '@/ui/widgets/FilterChip';

import type { ActivityChoice } from './loadNotifications';

const CATEGORIES = [
  { category: 'All', text: 'Semua' },
  { category: 'Joined', text: 'Joined' },
  { category: 'Created', text: 'Created' },
] as const;

const ORDERS = [
  { sort_by: 'new', title: 'Paling baru', subtitle: 'Urutkan berdasarkan waktu terbaru', imageStyle: undefined },
  {
    sort_by: 'old',
    title: 'Paling lama',
    subtitle: 'Urutkan berdasarkan waktu terlama',
    imageStyle: { transform: [{ rotate: '180deg' }] },
  },
] as const;

interface Props extends ActivityChoice {
  onChange: (change: Partial<ActivityChoice>) => void;
}

/** Lets the member filter the activities by category and change their order. */
export const ActivityFilters = memo(({ category: chosen, sort_by: order, onChange }: Props) => {
  const [first, second] = ORDERS.map(({ sort_by, ...row }) => ({
    ...row,
    image: require('@/assets/icons/arrowUpCircle.png'),
    checked: sort_by === order,
    onPress: () => onChange({ sort_by }),
  }));
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip} contentContainerStyle={styles.chips}>
      <MenuOptions
        options={[first, { type: 'separator' }, second]}
        triggerComponent={(toggleModal) => (
          <Touchable onPress={toggleModal}>
            <FilterChip active={false} text={ORDERS.find(({ sort_by }) => sort_by === order)?.title ?? ''} />
          </Touchable>
        )}
      />
      {CATEGORIES.map(({ category, text }) => (
        <FilterChip key={category} text={text} active={category === chosen} onPress={() => onChange({ category })} />
      ))}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, backgroundColor: WHITE },
  chips: { alignItems: 'center', gap: WP2, paddingHorizontal: WP4, paddingVertical: WP3 },
});
