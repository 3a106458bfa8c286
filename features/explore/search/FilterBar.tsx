import { useEffect, useRef } from 'react';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { PALE_BLUE, SHIP_GREY } from '@/core/util/colors';
import { WP2, WP4 } from '@/core/util/sizes';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  /** The horizontal scroll position of the filters. "end" scrolls to the last filter. */
  position: number | 'end';
  /** The filter chips. */
  children: ReactNode;
}

/** A row of filters that scrolls horizontally. */
export function FilterBar({ position, children }: Props) {
  const strip = useRef<ScrollView>(null);
  useEffect(() => {
    // Wait until the layout of the filters is complete, because they can't be scrolled before.
    const timer = setTimeout(() => {
      if (position === 'end') strip.current?.scrollToEnd();
      else strip.current?.scrollTo({ x: position, animated: false });
    });
    return () => clearTimeout(timer);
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
