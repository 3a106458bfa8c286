import { StyleSheet } from 'react-native';

import { WP2 } from '@/core/util/sizes';

import { Icon } from '../pictures/Icon';

interface PasswordToggleProps {
  isHidden: boolean;
  color: string;
  onPress: () => void;
}

export const PasswordToggle = ({ isHidden, color, onPress }: PasswordToggleProps) => (
  <Icon
    centered
    type="Entypo"
    name={isHidden ? 'eye' : 'eye-with-line'}
    color={color}
    accessibilityLabel={isHidden ? 'Tampilkan password' : 'Sembunyikan password'}
    onPress={onPress}
    style={styles.eye}
  />
);

const styles = StyleSheet.create({
  eye: { marginLeft: WP2 },
});
