import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { keepFocusProps } from '@/ui/kit/fields/keepFocusProps';
import { PageScroll } from '@/ui/kit/screen/PageScroll';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';

import type { PickerSheet } from './SuggestionPicker';

interface Props {
  sheet: PickerSheet;
  /**
   * Whether to show an error message if the suggestions couldn't be loaded. Set this to false while the sheet shows no
   * suggestions, for example because the member hasn't typed anything yet.
   */
  showsLoadError: boolean;
  children: ReactNode;
}

/** The scrolling part of a picker's sheet. Its rows react to the first tap, even while the keyboard is open. */
export const SuggestionList = ({ sheet, showsLoadError, children }: Props) => {
  if (!sheet.isListShown) return <View style={styles.list} />;
  return (
    <View {...keepFocusProps} style={styles.list}>
      <PageScroll keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false} style={styles.list}>
        {children}
        {sheet.hasFailed && showsLoadError ? <LoadFailed small onRetry={sheet.focus} /> : null}
      </PageScroll>
    </View>
  );
};

const styles = StyleSheet.create({ list: { flex: 1 } });
