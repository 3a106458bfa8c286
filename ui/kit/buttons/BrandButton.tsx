import { StyleSheet } from 'react-native';

import { Button } from './Button';
import type { ButtonProps } from './Button';

/** The main button of the older screens, in the brand colours. */
export const BrandButton = (button: Pick<ButtonProps, 'text' | 'disable' | 'width' | 'onPress'>) => (
  <Button
    {...button}
    velumo
    centered
    marginless
    shadow="none"
    radius={9}
    textSize="mini"
    textWeight={500}
    contentStyle={styles.button}
  />
);

const styles = StyleSheet.create({ button: { minHeight: 46 } });
