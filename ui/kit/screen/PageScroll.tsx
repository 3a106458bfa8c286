import type { Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScrollViewProps } from 'react-native';

import { useReservedBottom } from './BottomInset';

interface Props extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** A scroll view that reaches the bottom of the window. The end of its content stops above the system's navigation bar. */
export function PageScroll({ style, contentContainerStyle, children, ...rest }: Props) {
  const space = useReservedBottom();
  return (
    <ScrollView
      {...rest}
      style={[style, { marginBottom: -space }]}
      contentContainerStyle={[styles.grow, { paddingBottom: space }]}
    >
      <View style={[styles.grow, contentContainerStyle]}>{children}</View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ grow: { flexGrow: 1 } });
