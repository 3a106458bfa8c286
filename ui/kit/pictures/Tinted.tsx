import { createContext, useContext } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

/** The progress of the colour change while the page scrolls, from 0 (old colour) to 1 (new colour). */
export type TintProgress = Animated.Value | Animated.AnimatedInterpolation<number>;

interface Tint {
  icons: TintProgress;
  title: TintProgress;
  /** The colour of the title before scrolling. Icons need no such field, because they are always white before scrolling. */
  titleColor: string;
}

/** Set by a header whose colours change while the page scrolls. `undefined` in all other places. */
export const TintContext = createContext<Tint | undefined>(undefined);

const ICON_COLOR = 'white';

interface Props {
  /** The colour after scrolling. In a header whose colours don't change, the element always has this colour. */
  color: string;
  isTitle?: boolean;
  children: (color: string) => ReactNode;
}

/**
 * A text or an icon in a header whose colours change while the page scrolls. It is rendered twice, in the old and in the new
 * colour. Scrolling only changes the opacity of the copy in front, so nothing is re-rendered. Taps and screen readers only
 * reach the copy behind.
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
