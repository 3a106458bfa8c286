import { cloneElement, useLayoutEffect, useRef, useState } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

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
  const [isCutOff, setCutOff] = useState(false);
  const visibleText = useRef<View>(null);
  const longerText = useRef<View>(null);
  const compareHeights = () => {
    const [height = 0, longerHeight = 0] = [visibleText, longerText].map(({ current }) => current?.offsetHeight);
    // In browsers, the height is 0 while another screen covers the text.
    if (height) setCutOff(longerHeight > height + 1);
  };
  // Compare the heights before the text appears. `onLayout` is only called after that. The button would then appear late, and
  // move everything below the text down.
  useLayoutEffect(compareHeights, []);
  if (isOpen) {
    return (
      <>
        {children}
        {renderViewLess?.(() => setOpen(false))}
      </>
    );
  }
  return (
    <View>
      <View ref={visibleText} onLayout={compareHeights}>
        {cloneElement(children, { numberOfLines })}
      </View>
      {/* A hidden copy with one more line. If the copy is taller, the visible text has been cut off. */}
      <View aria-hidden style={styles.unseen}>
        <View ref={longerText} onLayout={compareHeights} style={styles.longer}>
          {cloneElement(children, { numberOfLines: numberOfLines + 1 })}
        </View>
      </View>
      {isCutOff && renderViewMore(() => setOpen(true))}
    </View>
  );
}

const styles = StyleSheet.create({
  unseen: { height: 0, overflow: 'hidden', pointerEvents: 'none', ...UNFOCUSABLE },
  longer: { position: 'absolute', top: 0, left: 0, right: 0 },
});
