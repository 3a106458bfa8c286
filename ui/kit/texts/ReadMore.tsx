import { cloneElement, useState } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent } from 'react-native';

import { UNFOCUSABLE } from '../layout/sharedStyles';

import type { TextProps } from './Text';

interface Props {
  numberOfLines: number;
  /** Rendered below a text that has been cut off. `onPress` shows the whole text. */
  renderViewMore: (onPress: () => void) => ReactNode;
  /** Rendered below a text that is shown completely. `onPress` cuts off the text again. */
  renderViewLess?: (onPress: () => void) => ReactNode;
  children: ReactElement<TextProps>;
}

/** Cuts off a text after `numberOfLines`, and lets the member show the rest. */
export function ReadMore({ numberOfLines, renderViewMore, renderViewLess, children }: Props) {
  const [isOpen, setOpen] = useState(false);
  const [cutHeight, setCutHeight] = useState(0);
  const [longerHeight, setLongerHeight] = useState(0);
  if (isOpen) {
    return (
      <>
        {children}
        {renderViewLess?.(() => setOpen(false))}
      </>
    );
  }
  const measure = (set: (height: number) => void) => (event: LayoutChangeEvent) => set(event.nativeEvent.layout.height);
  return (
    <View>
      <View onLayout={measure(setCutHeight)}>{cloneElement(children, { numberOfLines })}</View>
      {/* A hidden copy with one more line. If the copy is taller, the visible text has been cut off. */}
      <View aria-hidden style={styles.unseen}>
        <View onLayout={measure(setLongerHeight)} style={styles.longer}>
          {cloneElement(children, { numberOfLines: numberOfLines + 1 })}
        </View>
      </View>
      {cutHeight > 0 && longerHeight > cutHeight + 1 && renderViewMore(() => setOpen(true))}
    </View>
  );
}

const styles = StyleSheet.create({
  unseen: { height: 0, overflow: 'hidden', pointerEvents: 'none', ...UNFOCUSABLE },
  longer: { position: 'absolute', top: 0, left: 0, right: 0 },
});
