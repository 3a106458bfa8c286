import { useContext } from 'react';
import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { WHITE } from '@/core/util/colors';
import { ReservedBottom } from '@/ui/kit/screen/BottomInset';

interface Props {
  /** Also fills the areas behind the system's bars. */
  backgroundColor: string;
  children: ReactNode;
}

/** The content of a sheet that covers the whole screen. */
export const FullSheet = ({ backgroundColor, children }: Props) => {
  const { top = 0, bottom = 0 } = useContext(SafeAreaInsetsContext) ?? {};
  return (
    // Sheets end with an empty space for the system's navigation bar. The negative margin extends the background into it.
    <View style={[styles.content, { backgroundColor, paddingTop: top, paddingBottom: bottom, marginBottom: -bottom }]}>
      {/* The status bar must be readable on the background of the sheet, not on that of the screen behind it. */}
      <StatusBar animated barStyle={backgroundColor === WHITE ? 'dark-content' : 'light-content'} />
      <ReservedBottom value={bottom}>{children}</ReservedBottom>
    </View>
  );
};

/** The panel style of a full-screen sheet. */
export const fullPanel = StyleSheet.create({
  panel: { flex: 1, borderTopLeftRadius: 0, borderTopRightRadius: 0 },
}).panel;

const styles = StyleSheet.create({ content: { flex: 1 } });
