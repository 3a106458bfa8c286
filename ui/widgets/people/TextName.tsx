import { StyleSheet, View } from 'react-native';

import { GUN_METAL } from '@/core/util/colors';
import { FONT_SIZE } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';
import type { TextProps } from '@/ui/kit/texts/Text';

const BADGE = require('@/assets/icons/badgePremium.png');

interface Props extends Omit<TextProps, 'children'> {
  user: { readonly full_name?: string; readonly account_type?: string };
}

/** A member's name in a single line. Premium members have a badge. */
export function TextName({ user, size = 'mini', weight = 500, color = GUN_METAL, centered = true, style, ...rest }: Props) {
  const name = (
    <Text numberOfLines={1} size={size} weight={weight} color={color} centered={centered} {...rest} style={[styles.name, style]}>
      {user.full_name}
    </Text>
  );
  if (user.account_type !== 'premium') return name;
  return (
    <View style={[styles.line, centered && styles.centered]}>
      {name}
      <Image source={BADGE} size={FONT_SIZE[size]} accessibilityLabel="Premium" style={styles.badge} />
    </View>
  );
}

const styles = StyleSheet.create({
  name: { flexShrink: 1 },
  line: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  centered: { justifyContent: 'center' },
  badge: { marginLeft: 4 },
});
