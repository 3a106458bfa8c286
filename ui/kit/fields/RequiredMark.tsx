import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { ORANGE_BRIGHT } from '@/core/util/colors';
import type { IconSize } from '@/core/util/sizes';

import { Icon } from '../pictures/Icon';

interface RequiredMarkProps {
  size?: IconSize;
  style?: StyleProp<ViewStyle>;
}

/** The asterisk that marks a required field, after its label or hint. */
export const RequiredMark = ({ size = 'xtiny', style }: RequiredMarkProps) => (
  <Icon type="MaterialCommunityIcons" name="asterisk" size={size} color={ORANGE_BRIGHT} style={[styles.mark, style]} />
);

const styles = StyleSheet.create({
  mark: { marginLeft: 3, marginTop: 3 },
});
