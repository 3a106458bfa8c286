import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { PALE_BLUE, SHIP_GREY } from '@/core/util/colors';
import { WP3, WP4, WP5 } from '@/core/util/sizes';
import { IsolateErrors } from '@/ui/kit/states/IsolateErrors';
import { Text } from '@/ui/kit/texts/Text';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

interface Props<R> {
  title: string;
  subtitle?: string;
  onSeeAll?: () => void;
  /** `undefined` until the first response. Until then, `renderRow` is called with `undefined` and renders placeholders. */
  rows: readonly R[] | undefined;
  renderRow: (row: R | undefined, key: number) => ReactNode;
  /**
   * Completes the text for an empty section, "Maaf, untuk saat ini belum ada …" (Sorry, at the moment there are no …). For
   * example, "Hadiah yang tersedia" (available rewards).
   */
  missingContent: string;
  isVertical?: boolean;
  hasLine?: boolean;
  ref: Ref<View>;
}

const PLACEHOLDERS = Array.from({ length: 5 }, () => undefined);

/** A section on the start screen of the points programme. */
export function ProgrammeSection<R>({
  title,
  subtitle,
  onSeeAll,
  rows,
  renderRow,
  missingContent,
  isVertical = false,
  hasLine = false,
  ref,
}: Props<R>) {
  const content = (rows ?? PLACEHOLDERS).map((row, index) => renderRow(row, index));
  return (
    <View ref={ref} style={[styles.section, hasLine && styles.line]}>
      <SectionHeading title={title} subtitle={subtitle} onSeeAll={onSeeAll} />
      {content.length === 0 && (
        <Text centered size="mini" color={SHIP_GREY}>
          {`Maaf, untuk saat ini belum ada\n${missingContent}`}
        </Text>
      )}
      {isVertical ? (
        <View style={styles.column}>
          <IsolateErrors>{content}</IsolateErrors>
        </View>
      ) : (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          <IsolateErrors>{content}</IsolateErrors>
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: WP4, paddingVertical: WP5 },
  line: { borderTopWidth: 1, borderTopColor: PALE_BLUE },
  column: { gap: WP3, paddingHorizontal: WP4 },
  row: { gap: WP3, paddingHorizontal: WP4 },
});
