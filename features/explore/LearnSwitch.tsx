import { StyleSheet, View } from 'react-native';

import { GUN_METAL, PALE_BLUE_TWO, RED_GOOGLE, WHITE } from '@/core/util/colors';
import { WP100, WP2, WP20, WP4, WP8 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

import type { LearnKind } from './learnList';

const KINDS: readonly { kind: LearnKind; name: string }[] = [
  { kind: 'podcast', name: 'Podcast' },
  { kind: 'video', name: 'Video' },
];

interface Props {
  active: LearnKind;
  counts: Readonly<Record<LearnKind, number>>;
  loading: boolean;
  onSelectCategory: (kind: LearnKind) => void;
}

export const LearnSwitch = ({ active, counts, loading, onSelectCategory }: Props) =>
  loading ? (
    <Skeleton layout={KINDS.map(() => styles.bone)} containerStyle={styles.row} />
  ) : (
    <View role="tablist" style={styles.row}>
      {KINDS.filter(({ kind }) => counts[kind] > 0).map(({ kind, name }) => {
        const isActive = kind === active;
        return (
          <Touchable
            key={kind}
            role="tab"
            selected={isActive}
            onPress={() => onSelectCategory(kind)}
            style={[styles.chip, isActive && styles.active]}
          >
            <Text size="xmini" weight={400} color={isActive ? WHITE : GUN_METAL}>
              {name}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: WP2, paddingHorizontal: WP4 },
  chip: {
    height: WP8,
    justifyContent: 'center',
    paddingHorizontal: WP4,
    borderRadius: WP100,
    borderWidth: 1,
    borderColor: PALE_BLUE_TWO,
    backgroundColor: WHITE,
  },
  active: { borderColor: RED_GOOGLE, backgroundColor: RED_GOOGLE },
  bone: { width: WP20, height: WP8, borderRadius: WP100 },
});
