import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { PINK_PURPLE, PURPLE, SHIP_GREY, SILVER, WHITE } from '@/core/util/colors';
import { WP2, WP20, WP25, WP3, WP4, WP5 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Text } from '@/ui/kit/texts/Text';

export interface PricedDuration {
  name: string;
  months: number;
  price: number;
  /** Shown below the name of the duration, such as "Hemat 10%" (save 10%). */
  note: string;
}

interface Props {
  durations: readonly PricedDuration[];
  /** The selected duration. */
  months?: number;
  onChange: (months: number) => void;
}

/** A row with the durations for which members can buy a package. */
export function DurationPicker({ durations, months: selectedMonths, onChange }: Props) {
  const row = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={row}
      horizontal
      keyboardShouldPersistTaps="handled"
      role="radiogroup"
      // Scrolls towards the second duration, because it is preselected when the member buys a membership.
      onLayout={() => row.current?.scrollTo({ x: WP20, animated: false })}
      showsHorizontalScrollIndicator={false}
      style={styles.durations}
      contentContainerStyle={styles.row}
    >
      {durations.map(({ name, months, note }) => {
        const isSelected = months === selectedMonths;
        const color = isSelected ? WHITE : SHIP_GREY;
        return (
          <Touchable key={months} role="radio" checked={isSelected} onPress={() => onChange(months)} style={styles.duration}>
            <LinearGradient
              colors={isSelected ? [PURPLE, PINK_PURPLE] : [WHITE]}
              radius={9}
              style={[styles.chip, isSelected && styles.selected]}
            >
              <Text centered size="mini" weight={500} color={color}>
                {name}
              </Text>
              {note !== '' && (
                <Text centered size="tiny" color={color}>
                  {note}
                </Text>
              )}
            </LinearGradient>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  durations: { flexGrow: 0 },
  row: { flexGrow: 1, gap: WP2, paddingHorizontal: WP5 },
  duration: { flexGrow: 1, width: WP25, borderRadius: 9 },
  chip: {
    flexGrow: 1,
    minHeight: 48,
    justifyContent: 'center',
    paddingVertical: WP3,
    paddingHorizontal: WP4,
    borderWidth: 1,
    borderColor: SILVER,
  },
  selected: { borderColor: PURPLE },
});
