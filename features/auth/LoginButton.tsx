import { StyleSheet, View } from 'react-native';

import { WHITE } from '@/core/util/colors';
import { windowWidth } from '@/core/util/window';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import type { IconType } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  text: string;
  color: string;
  icon?: string;
  iconType?: IconType;
  /** If true, `color` is only used for the border and the text, on a white background. */
  outlined?: boolean;
  onPress: () => void;
}

const ICON = 20;

/** The button for one way to sign in, for example with Google. */
export const LoginButton = ({ text, color, icon, iconType, outlined = false, onPress }: Props) => (
  <Touchable
    opacity={0.85}
    style={[styles.row, { borderColor: color, backgroundColor: outlined ? WHITE : color }]}
    onPress={onPress}
  >
    {icon ? <Icon centered name={icon} type={iconType} size={ICON} color={WHITE} /> : null}
    <Text
      centered
      numberOfLines={1}
      maxFontSizeMultiplier={1.3}
      size="xmini"
      weight={400}
      color={outlined ? color : WHITE}
      style={styles.text}
    >
      {text}
    </Text>
    {icon ? <View style={styles.balance} /> : null}
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: windowWidth >= 360 ? 274 : 0.775 * windowWidth,
    height: 46,
    marginBottom: 10,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 9,
  },
  text: { flex: 1 },
  // As wide as the icon on the other side, so that the text is centred.
  balance: { width: ICON },
});
