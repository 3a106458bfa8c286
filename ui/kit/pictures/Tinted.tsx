import { createContext, useContext } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

/** How far something has gone from one colour to another, from 0 to 1. */
export type Progress = Animated.Value | Animated.AnimatedInterpolation<number>;

interface Tint {
  icons: Progress;
  title: Progress;
  /** What the title begins with; icons are white. */
  titleColor: string;
}

/** Of a header that takes its colours with the scrolling. */
export const TintContext = createContext<Tint | undefined>(undefined);

const ICON_COLOR = 'white';

interface Props {
  /** The colour in the end, and everywhere outside such a header. */
  color: string;
  isTitle?: boolean;
  children: (color: string) => ReactNode;
}

/**
 * A text or an icon of a header. Where the colours change, it is drawn in both, one over the other: an opacity follows the
 * finger without drawing anything anew, and what can be pressed stays one.
 */
export function Tinted({ color, isTitle = false, children }: Props) {
  const tint = useContext(TintContext);
  if (!tint) return children(color);
  return (
    <View>
      {children(isTitle ? tint.titleColor : ICON_COLOR)}
      <Animated.View aria-hidden style={[styles.over, { opacity: isTitle ? tint.title : tint.icons }]}>
        {children(color)}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  over: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
});
