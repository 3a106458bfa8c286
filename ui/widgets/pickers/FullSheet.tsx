import { useContext } from 'react';
import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { WHITE } from '@/core/util/colors';
import { ReservedBottom } from '@/ui/kit/screen/BottomInset';

interface Props {
  /** Behind the system's bars, too. */
  backgroundColor: string;
  children: ReactNode;
}

/** The content of a sheet that covers the whole screen. */
export const FullSheet = ({ backgroundColor, children }: Props) => {
  const { top = 0, bottom = 0 } = useContext(SafeAreaInsetsContext) ?? {};
  return (
    // Goes on behind the room that every sheet keeps free at its end.
    <View style={[styles.content, { backgroundColor, paddingTop: top, paddingBottom: bottom, marginBottom: -bottom }]}>
      {/* Clock and battery stand on this ground now, not on the screen's. */}
      <StatusBar animated barStyle={backgroundColor === WHITE ? 'dark-content' : 'light-content'} />
      <ReservedBottom value={bottom}>{children}</ReservedBottom>
    </View>
  );
};

/** What the panel of such a sheet looks like. */
export const fullPanel = StyleSheet.create({
  panel: { flex: 1, borderTopLeftRadius: 0, borderTopRightRadius: 0 },
}).panel;

const styles = StyleSheet.create({ content: { flex: 1 } });
