import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { RED_GOOGLE } from '@/core/util/colors';
import { WP1, WP2 } from '@/core/util/sizes';

import { Icon } from '../pictures/Icon';
import { Text } from '../texts/Text';

import { Touchable } from './Touchable';

interface Props {
  text: string;
  icon?: string;
  iconRight?: boolean;
  color?: string;
  /** Leave this out if the link is inside an element that handles the tap. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A small link with an icon, for example beside a field, to add or paste something. */
export const IconTextLink = ({ text, icon, iconRight, color = RED_GOOGLE, onPress, style }: Props) => {
  const glyph = icon && <Icon centered type="MaterialCommunityIcons" name={icon} size="small" color={color} />;
  const content = (
    <>
      {!iconRight && glyph}
      <Text size="xmini" weight={400} color={color}>
        {text}
      </Text>
      {iconRight && glyph}
    </>
  );
  if (!onPress) return <View style={[styles.link, style]}>{content}</View>;
  return (
    <Touchable onPress={onPress} style={[styles.link, style]}>
      {content}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: WP1, paddingVertical: WP2 },
});
