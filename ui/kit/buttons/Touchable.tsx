import type { ReactNode, Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent, Role, StyleProp, ViewStyle } from 'react-native';

import { GREY20 } from '@/core/util/colors';
import { isAndroid, isBrowser } from '@/core/util/system';

import { TOUCH_OPACITY } from '../layout/sharedStyles';
import { isSecondTap, recordPress } from '../screen/lastTouch';

interface TouchableProps {
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  /** Opacity while pressed, on both Android and iOS. 1 turns off the visual feedback. */
  opacity?: number;
  /** Set this if the element is always larger than 44 units. No extra touch area is then added around it. */
  isLarge?: boolean;
  /** Distance to the neighbouring touch targets. Set this if they are close, so that the touch area ends half-way to them. */
  gap?: number;
  /** Label for screen readers. Required if the content has no text. */
  accessibilityLabel?: string;
  role?: Role;
  /** The state of a tab or a toggle button. */
  selected?: boolean;
  /** The state of a checkbox. */
  checked?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<View>;
  children?: ReactNode;
}

/**
 * The base of everything in the app that can be pressed. While pressed, it becomes semi-transparent on iOS, and shows the
 * system's ripple effect on Android. By default, the touch area is at least 44 units wide and high, even if the content is
 * smaller.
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
  // Android's ripple effect is always rectangular. So a pressed element with round corners becomes semi-transparent instead.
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
      {/* Browsers have no ripple effect. They show a grey tint with the same round corners instead. */}
      {pressed &&
        isBrowser &&
        dimmed === undefined &&
        areaWith([styles.tint, { borderRadius: StyleSheet.flatten(style)?.borderRadius ?? 8 }])}
    </>
  );
  /** Without this handler, VoiceOver presses the middle of the element, which another button or the tab bar may cover. */
  const pressWithScreenReader = () => {
    recordPress();
    press.onPress?.();
  };
  return (
    <Pressable
      {...press}
      onPress={press.onPress && ((event) => isSecondTap(event) || press.onPress?.())}
      role={role}
      aria-label={accessibilityLabel}
      // In browsers, the attribute for a toggle button is `aria-pressed`, not `aria-selected`.
      {...{ [isBrowser && role === 'button' ? 'aria-pressed' : 'aria-selected']: selected }}
      aria-checked={checked}
      onAccessibilityTap={press.disabled || !press.onPress ? undefined : pressWithScreenReader}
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
  // On phones, percentage sizes are relative to the parent's size without its padding. So `area` needs this parent, which
  // has no padding.
  middle: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, alignItems: 'center', justifyContent: 'center' },
  // The grey tint of a pressed element must not receive mouse events. It disappears when the mouse button is released, and
  // browsers fire no click if the element under the mouse has disappeared.
  untouched: { pointerEvents: 'none' },
  // Without `willChange`, a part of the tint would stay visible around the element in Safari after the press. `willChange`
  // prevents this by giving the tint its own layer.
  tint: { backgroundColor: 'rgba(67, 67, 67, .1)', pointerEvents: 'none', ...(isBrowser && { willChange: 'transform' }) },
});
