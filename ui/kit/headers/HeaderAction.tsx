import { StyleSheet } from 'react-native';

import { REDDISH, REDDISH_DISABLED } from '@/core/util/colors';
import { WP4 } from '@/core/util/sizes';

import { ButtonV2 } from '../buttons/ButtonV2';

interface Props {
  text: string;
  isEnabled: boolean;
  /** Can be left out while `isEnabled` is false. */
  onPress?: () => void;
}

/** The button on the right of a form's header, which submits the form or opens its next step. */
export const HeaderAction = ({ text, isEnabled, onPress }: Props) => (
  <ButtonV2
    text={text}
    textSize="small"
    textColor={isEnabled ? REDDISH : REDDISH_DISABLED}
    borderWidth={0}
    disabled={!isEnabled}
    onPress={onPress}
    style={styles.button}
  />
);

const styles = StyleSheet.create({ button: { paddingHorizontal: WP4 } });
