import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { keepFocusProps } from '@/ui/kit/fields/keepFocusProps';
import { PageScroll } from '@/ui/kit/screen/PageScroll';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';

import type { PickerSheet } from './SuggestionPicker';

interface Props {
  sheet: PickerSheet;
  /** Whether suggestions belong here now: only then is it worth a word that they couldn't be loaded. */
  showsLoadError: boolean;
  children: ReactNode;
}

/** The scrolled part of a picker's sheet. A tap on a row counts at once, also while the keyboard is up. */
export const SuggestionList = ({ sheet, showsLoadError, children }: Props) => {
  if (!sheet.isListShown) return <View style={styles.list} />;
  return (
    <View {...keepFocusProps} style={styles.list}>
      <PageScroll keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false} style={styles.list}>
        {children}
        {sheet.hasFailed && showsLoadError && !sheet.suggestions.length ? <LoadFailed small onRetry={sheet.focus} /> : null}
      </PageScroll>
    </View>
  );
};

const styles = StyleSheet.create({ list: { flex: 1 } });
