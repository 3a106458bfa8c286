import { StyleSheet, View } from 'react-native';

import { REDDISH, WHITE } from '@/core/util/colors';
import { hexToRGB } from '@/core/util/hexToRGB';
import { WP25, WP40 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Text } from '@/ui/kit/texts/Text';

import { authStyles } from '../authStyles';

const TICK = require('@/assets/icons/successWhite.png');
const VEIL = hexToRGB(REDDISH, 0.75);

interface Props {
  name: string;
  icon: string;
  isSelected: boolean;
  onPress: () => void;
}

export const RegisterCategoryTile = ({ name, icon, isSelected, onPress }: Props) => (
  <Touchable role="checkbox" checked={isSelected} accessibilityLabel={name} style={authStyles.jobGroupWrapper} onPress={onPress}>
    <Image source={{ uri: icon }} size={WP40} aspectRatio={WP40 / WP25} />
    {isSelected ? (
      <View style={[styles.fill, { backgroundColor: VEIL }]} />
    ) : (
      // Without this dark gradient, the white name would be unreadable on light pictures.
      <LinearGradient
        colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, .6)']}
        start={TOP}
        end={BOTTOM}
        radius={0}
        style={styles.fill}
      />
    )}
    <View style={authStyles.jobGroupNameWrapper}>
      <Text numberOfLines={2} size="xmini" weight={500} color={WHITE}>
        {name}
      </Text>
    </View>
    {isSelected ? <Image source={TICK} size={16} style={authStyles.jobGroupTick} /> : null}
  </Touchable>
);

const TOP = { x: 0, y: 0.4 };
const BOTTOM = { x: 0, y: 1 };

const styles = StyleSheet.create({
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
});
