import type { ReactNode, Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { GestureResponderEvent, LayoutChangeEvent, Role, StyleProp, ViewStyle } from 'react-native';

import { GREY20 } from '@/core/util/colors';
import { isAndroid, isBrowser } from '@/core/util/system';

import { TOUCH_OPACITY } from '../layout/sharedStyles';

interface TouchableProps {
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  /** Set this if members press the element several times in quick succession, for example to skip forward in a video. */
  isRepeatable?: boolean;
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

const DOUBLE_TAP_MS = 400;
/** Maximum distance between the two taps of a double tap. */
const DOUBLE_TAP_DISTANCE = 40;

let lastTap = { pageX: 0, pageY: 0, timestamp: 0 };

/**
 * Returns true for the second tap of a double tap, even if the two taps have pressed different elements. `event` is only
 * `undefined` in unit tests.
 */
function isSecondTap(event?: GestureResponderEvent): boolean {
  if (!event) return false;
  const { nativeEvent: tap } = event;
  // Browsers count the clicks of a double click in `detail`.
  if (isBrowser) return 'detail' in tap && Number(tap.detail) > 1;
  const distance = Math.hypot(tap.pageX - lastTap.pageX, tap.pageY - lastTap.pageY);
  const isSecond = tap.timestamp - lastTap.timestamp < DOUBLE_TAP_MS && distance < DOUBLE_TAP_DISTANCE;
  if (!isSecond) lastTap = tap;
  return isSecond;
}

/**
 * The base of everything in the app that can be pressed. While pressed, it becomes semi-transparent on iOS, and shows the
 * system's ripple effect on Android. By default, the touch area is at least 44 units wide and high, even if the content is
 * smaller.
 *
 * Ignores the second tap of a double tap. Otherwise, it would open a screen twice, or press a button that has just appeared
 * under the finger.
 */
export function Touchable({
  isRepeatable = false,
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
  return (
    <Pressable
      {...press}
      onPress={press.onPress && ((event) => (!isRepeatable && isSecondTap(event)) || press.onPress?.())}
      role={role}
      aria-label={accessibilityLabel}
      // In browsers, the attribute for a toggle button is `aria-pressed`, not `aria-selected`.
      {...{ [isBrowser && role === 'button' ? 'aria-pressed' : 'aria-selected']: selected }}
      aria-checked={checked}
      // Without this handler, VoiceOver presses the middle of the element, which another button or the tab bar may cover.
      onAccessibilityTap={press.disabled ? undefined : press.onPress}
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
