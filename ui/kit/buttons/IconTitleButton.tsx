import { StyleSheet, View } from 'react-native';

import { REDDISH } from '@/core/util/colors';
import { WP2 } from '@/core/util/sizes';
import type { FontSize, IconSize } from '@/core/util/sizes';

import { Icon } from '../pictures/Icon';
import type { IconType } from '../pictures/Icon';
import type { FontFamily } from '../texts/fonts';
import { Text } from '../texts/Text';

import { Touchable } from './Touchable';

interface Props {
  onPress?: () => void;
  title: string;
  color?: string;
  titleType?: FontFamily;
  titleSize?: FontSize;
  titleWeight?: number;
  titleColor?: string;
  iconName: string;
  iconType?: IconType;
  iconSize?: IconSize;
  iconPosition?: 'left' | 'right';
  /** If this is set, the button is a checkbox with this state. */
  checked?: boolean;
}

/** A text with an icon. Without `onPress`, the surrounding element handles the tap. */
export const IconTitleButton = ({
  onPress,
  title,
  color = REDDISH,
  titleType = 'Circular',
  titleSize = 'xmini',
  titleWeight = 400,
  titleColor = color,
  iconName,
  iconType = 'MaterialCommunityIcons',
  iconSize = 'mini',
  iconPosition = 'left',
  checked,
}: Props) => {
  const style = [styles.row, iconPosition === 'right' && styles.reversed];
  const content = (
    <>
      <Icon centered type={iconType} name={iconName} size={iconSize} color={color} />
      <Text type={titleType} size={titleSize} weight={titleWeight} color={titleColor} style={styles.title}>
        {title}
      </Text>
    </>
  );
  if (!onPress) return <View style={style}>{content}</View>;
  return (
    <Touchable
      opacity={0.75}
      role={checked === undefined ? 'button' : 'checkbox'}
      checked={checked}
      style={style}
      onPress={onPress}
    >
      {content}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: WP2, paddingVertical: WP2 },
  reversed: { flexDirection: 'row-reverse' },
  title: { flexShrink: 1 },
});
