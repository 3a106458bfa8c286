import { useEffect, useRef } from 'react';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { PALE_BLUE, SHIP_GREY } from '@/core/util/colors';
import { WP2, WP4 } from '@/core/util/sizes';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  /** Where the strip begins; "end" for its last filter. */
  position: number | 'end';
  /** Filters side by side. */
  children: ReactNode;
}

/** Filters that scroll to the side. */
export function FilterBar({ position, children }: Props) {
  const strip = useRef<ScrollView>(null);
  useEffect(() => {
    // A row has no place to scroll to before it is laid out.
    const laidOut = setTimeout(() => {
      if (position === 'end') strip.current?.scrollToEnd();
      else strip.current?.scrollTo({ x: position, animated: false });
    });
    return () => clearTimeout(laidOut);
  }, [position]);
  return (
    <View style={styles.bar}>
      <ScrollView
        ref={strip}
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        <Text size="xmini" color={SHIP_GREY}>
          Filter:
        </Text>
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1, borderBottomColor: PALE_BLUE },
  strip: { alignItems: 'center', gap: WP2, paddingHorizontal: WP4, paddingVertical: WP2 },
});
