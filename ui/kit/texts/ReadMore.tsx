import { cloneElement, useState } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent } from 'react-native';

import type { TextProps } from './Text';

interface Props {
  numberOfLines: number;
  /** Drawn under a text that is longer; its handler shows the whole text. */
  renderViewMore: (onPress: () => void) => ReactNode;
  /** Drawn under the whole text; its handler cuts it again. */
  renderViewLess?: (onPress: () => void) => ReactNode;
  children: ReactElement<TextProps>;
}

/** A text that is cut after some lines. */
export function ReadMore({ numberOfLines, renderViewMore, renderViewLess, children }: Props) {
  const [isOpen, setOpen] = useState(false);
  const [cutHeight, setCutHeight] = useState(0);
  const [wholeHeight, setWholeHeight] = useState(0);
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
      {/* Whether anything was cut shows only beside the whole text, which lies here unseen. */}
      <View aria-hidden style={styles.unseen}>
        <View onLayout={measure(setWholeHeight)} style={styles.whole}>
          {children}
        </View>
      </View>
      {cutHeight > 0 && wholeHeight > cutHeight + 1 && renderViewMore(() => setOpen(true))}
    </View>
  );
}

const styles = StyleSheet.create({
  unseen: { height: 0, overflow: 'hidden', pointerEvents: 'none' },
  whole: { position: 'absolute', top: 0, left: 0, right: 0 },
});
