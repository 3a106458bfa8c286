import { useContext } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { RoomBelow } from '@/ui/kit/screen/BottomInset';

interface Props {
  /** Behind the status bar, too. */
  backgroundColor: string;
  children: ReactNode;
}

/** The content of a sheet that covers the whole screen. */
export const FullSheet = ({ backgroundColor, children }: Props) => {
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <View style={[styles.content, { backgroundColor, paddingTop: insets?.top }]}>
      <RoomBelow value={insets?.bottom ?? 0}>{children}</RoomBelow>
    </View>
  );
};

/** What the panel of such a sheet looks like. */
export const fullPanel = StyleSheet.create({
  panel: { flex: 1, borderTopLeftRadius: 0, borderTopRightRadius: 0 },
}).panel;

const styles = StyleSheet.create({ content: { flex: 1 } });
