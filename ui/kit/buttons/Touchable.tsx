import type { ReactNode, Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent, Role, StyleProp, ViewStyle } from 'react-native';

import { GREY20 } from '@/core/util/colors';
import { isAndroid, isBrowser } from '@/core/util/system';

import { TOUCH_OPACITY } from '../layout/sharedStyles';
import { recordPress } from '../screen/lastTouch';

interface TouchableProps {
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  /** Dims to this opacity while pressed, on both systems; 1 gives no feedback. */
  opacity?: number;
  /** Larger than a finger whatever its content, so that no room is added round it. */
  isLarge?: boolean;
  /** How far the next targets are, where they are closer than a finger is wide: the room to touch ends half-way to them. */
  gap?: number;
  /** For screen readers, where the content has no text of its own. */
  accessibilityLabel?: string;
  role?: Role;
  /** Of a tab or a toggle. */
  selected?: boolean;
  /** Of a tick box. */
  checked?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<View>;
  children?: ReactNode;
}

/**
 * Every press target of the app: opacity feedback on iOS, the system's own on Android, and always at least 44 units to
 * hit, however small the content is drawn.
 */
export function Touchable({
  opacity,
  isLarge = false,
  gap,
  accessibilityLabel,
  role = 'button',
  selected,
  checked,
  style,
  children,
  ...press
}: TouchableProps) {
  // Android's ripple has square corners, whatever the shape of its target.
  const dimmed = opacity ?? (isAndroid && (isBrowser || !StyleSheet.flatten(style)?.borderRadius) ? undefined : TOUCH_OPACITY);
  const toNeighbours = gap !== undefined && { top: -gap / 2, right: -gap / 2, bottom: -gap / 2, left: -gap / 2 };
  const areaWith = (areaStyle?: StyleProp<ViewStyle>) =>
    isLarge || toNeighbours ? (
      <View collapsable={false} style={[styles.filling, toNeighbours, areaStyle]} />
    ) : (
      <View style={[styles.middle, areaStyle && styles.untouched]}>
        <View collapsable={false} style={[styles.area, areaStyle]} />
      </View>
    );
  const content = (pressed: boolean) => (
    <>
      {!press.disabled && !isLarge && areaWith()}
      {children}
      {/* Browsers have no ripple: a flat tint in the shape of the target stands for it. */}
      {pressed && isBrowser && dimmed === undefined && areaWith([styles.tint, { borderRadius: StyleSheet.flatten(style)?.borderRadius ?? 8 }])}
    </>
  );
  /** Otherwise VoiceOver touches the middle, where another button or the tab bar may lie. */
  const pressByEar = () => {
    recordPress();
    press.onPress?.();
  };
  return (
    <Pressable
      {...press}
      role={role}
      aria-label={accessibilityLabel}
      // In a browser a button that stays in is pressed, not selected.
      {...{ [isBrowser && role === 'button' ? 'aria-pressed' : 'aria-selected']: selected }}
      aria-checked={checked}
      onAccessibilityTap={press.disabled || !press.onPress ? undefined : pressByEar}
      android_ripple={dimmed === undefined ? { color: GREY20 } : undefined}
      style={dimmed === undefined ? style : ({ pressed }) => [style, pressed && { opacity: dimmed }]}
    >
      {({ pressed }) => content(pressed)}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  area: { width: '100%', height: '100%', minWidth: 44, minHeight: 44, flexShrink: 0 },
  filling: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  // Phones count the percentages of what is placed freely without the padding round it: this frame has none.
  middle: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, alignItems: 'center', justifyContent: 'center' },
  // What the mouse was let go on is gone before the browser tells the click, which is then lost.
  untouched: { pointerEvents: 'none' },
  // On a layer of its own: Safari otherwise leaves behind what reached over the target's edge.
  tint: { backgroundColor: 'rgba(67, 67, 67, .1)', pointerEvents: 'none', ...(isBrowser && { willChange: 'transform' }) },
});
