import { View } from 'react-native';

import { SHADOW_GRADIENT } from '@/core/util/colors';

import { HEADER, LINEAR_TYPE } from '../layout/sharedStyles';
import { LinearGradient } from '../pictures/LinearGradient';

/** The soft shadow under a header or a tab bar. Taps go through it to the content. */
export const HeaderShadow = () => (
  <View style={[HEADER.shadow, { pointerEvents: 'none' }]}>
    <LinearGradient colors={SHADOW_GRADIENT} {...LINEAR_TYPE.vertical} radius={0} style={{ flex: 1 }} />
  </View>
);
