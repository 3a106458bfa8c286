import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { GREY, GREY_DISABLE, GUN_METAL, NO_COLOR, RED_GOOGLE, SHIP_GREY, TOMATO } from '@/core/util/colors';
import { HP1, WP05, WP1, WP2, WP4 } from '@/core/util/sizes';
import type { FontSize, ImageSize } from '@/core/util/sizes';

import { BORDER_COLOR, BORDER_COLOR_ACTIVE, BORDER_WIDTH } from '../layout/sharedStyles';
import { Icon } from '../pictures/Icon';
import { Image } from '../pictures/Image';
import type { FontFamily } from '../texts/fonts';
import { LiveRegion } from '../texts/LiveRegion';
import { Text } from '../texts/Text';

import { RequiredMark } from './RequiredMark';

/** The props that text fields and date fields share. */
export interface FieldFrameProps {
  value?: string | null;
  label?: string;
  labelSize?: FontSize;
  labelColor?: string;
  labelWeight?: number;
  bold?: boolean;
  /** Like `label`, but in another style. `subLabel` is added after either of them, in a lighter colour. */
  labelv2?: string;
  subLabel?: string;
  required?: boolean;
  size?: FontSize;
  type?: FontFamily;
  /** Colour of the text and the border, even while the field is focused. */
  color?: string;
  /** Makes the border red, even while the field is focused. */
  isWrong?: boolean;
  bordered?: boolean;
  backgroundColor?: string;
  /** Style of the box around the text. */
  textInputStyle?: StyleProp<ViewStyle>;
  /** Style of the whole component. */
  style?: StyleProp<ViewStyle>;
  icon?: string;
  iconImage?: PictureSource;
  iconSize?: ImageSize;
  /** Text that is shown before the entered text, in the same font. */
  textIcon?: string;
  iconRightCustom?: ReactNode;
  /** Adds a small button after the text, usually to clear the field. The button calls this function. */
  onRemoveAble?: () => void;
  /** Replaces the button of `onRemoveAble`, and has to handle presses by itself. Ignored without `onRemoveAble`. */
  removeIcon?: ReactNode;
  /** The hint under the field. An error message replaces it. */
  wording?: string;
  error?: string | null;
  maxLength?: number;
  showLength?: boolean;
  /** Highlights the number of characters while the field is focused, and not when `maxLength` is reached. */
  maxLengthFocus?: boolean;
}

interface OwnProps extends FieldFrameProps {
  isFocused?: boolean;
  textColor: string;
  textWeight: number;
  children: ReactNode;
}

function Counter({ value, maxLength = 0, maxLengthFocus = false, isFocused = false }: OwnProps) {
  const length = value?.length ?? 0;
  const isFull = length >= maxLength;
  const counterProps = maxLengthFocus
    ? ({ size: 'xmini', color: isFocused ? GUN_METAL : SHIP_GREY, weight: isFocused ? 400 : 300 } as const)
    : ({ size: 'tiny', type: 'OpenSans', color: isFull ? TOMATO : GREY_DISABLE, weight: isFull ? 500 : 300 } as const);
  return (
    <Text {...counterProps} style={styles.counter}>
      {`${length}/${maxLength}`}
    </Text>
  );
}

/**
 * The frame of a form field. Shows the label above the field, and a line below the text or a border around it. Below the
 * field, shows the hint or error message and the number of characters.
 */
export function FieldFrame(props: OwnProps) {
  const {
    label,
    labelSize = 'mini',
    labelColor = GREY,
    labelWeight = 500,
    bold = false,
    labelv2,
    subLabel,
    required = false,
    size = 'small',
    type,
    color,
    bordered = false,
    isWrong = false,
    backgroundColor = NO_COLOR,
    textInputStyle,
    style,
    icon,
    iconImage,
    iconSize = 'mini',
    textIcon,
    iconRightCustom,
    onRemoveAble,
    removeIcon,
    wording,
    error,
    maxLength,
    showLength = true,
    isFocused = false,
    textColor,
    textWeight,
    children,
  } = props;
  const borderColor = color ?? (isFocused ? BORDER_COLOR_ACTIVE : BORDER_COLOR);
  const hint = error || wording;
  const lighter = subLabel ? (
    <Text size="mini" weight={400} color={GREY_DISABLE}>
      {` ${subLabel}`}
    </Text>
  ) : null;
  const hasCounter = Boolean(maxLength) && showLength;

  return (
    <View style={[styles.field, style]}>
      {label ? (
        <View style={styles.label}>
          <Text size={labelSize} color={labelColor} weight={bold ? 500 : labelWeight}>
            {label}
            {lighter}
          </Text>
          {required ? <RequiredMark /> : null}
        </View>
      ) : null}
      {labelv2 ? (
        <Text size="mini" weight={400} color={SHIP_GREY} style={styles.label}>
          {labelv2}
          {lighter}
        </Text>
      ) : null}
      <View
        style={[
          styles.box,
          bordered ? styles.bordered : styles.lined,
          { borderColor, backgroundColor },
          textInputStyle,
          // Set the border colour of a focused field again, because `textInputStyle` may have replaced it.
          isFocused && !color ? { borderColor: BORDER_COLOR_ACTIVE } : null,
          isWrong ? { borderColor: RED_GOOGLE } : null,
        ]}
      >
        {icon ? <Icon centered name={icon} color={textColor} style={styles.before} /> : null}
        {iconImage ? <Image source={iconImage} size={iconSize} style={styles.before} /> : null}
        {textIcon ? (
          <Text size={size} type={type} color={textColor} weight={textWeight}>
            {textIcon}
          </Text>
        ) : null}
        {children}
        {iconRightCustom}
        {onRemoveAble
          ? (removeIcon ?? (
              <Icon
                centered
                type="MaterialCommunityIcons"
                name="close-circle"
                size="small"
                color={SHIP_GREY}
                accessibilityLabel={`Hapus ${label ?? labelv2 ?? ''}`.trim()}
                onPress={onRemoveAble}
                style={styles.after}
              />
            ))
          : null}
      </View>
      {hint || hasCounter ? (
        <View style={styles.below}>
          <LiveRegion style={styles.hint} aria-live={error ? 'polite' : 'off'}>
            <Text size="tiny" color={error ? RED_GOOGLE : GREY_DISABLE}>
              {hint}
            </Text>
            {!error && wording && required ? <RequiredMark size="xxtiny" /> : null}
          </LiveRegion>
          {hasCounter ? <Counter {...props} /> : null}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: '100%', marginBottom: WP4 },
  label: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: WP1 },
  // The touch area of the text is larger than this box. Without `zIndex`, the hint and the counter would cover a part of it.
  box: { zIndex: 1, flexDirection: 'row', alignItems: 'center' },
  bordered: { padding: WP2, borderWidth: BORDER_WIDTH, borderRadius: 10 },
  lined: { paddingVertical: WP1, borderBottomWidth: BORDER_WIDTH },
  before: { marginRight: WP2 },
  after: { marginLeft: WP2 },
  below: { flexDirection: 'row', justifyContent: 'space-between', marginTop: WP05 + HP1 / 4 },
  hint: { flex: 1, flexDirection: 'row' },
  counter: { marginLeft: WP2 },
});
