import { StyleSheet } from 'react-native';

import { invalidButtonStyle, validButtonStyle } from '@/core/util/buttonStyles';
import { WHITE } from '@/core/util/colors';
import { Button } from '@/ui/kit/buttons/Button';
import { useDoubleTapGuard } from '@/ui/kit/buttons/useDoubleTapGuard';

interface Props {
  text: string;
  isEnabled?: boolean;
  /** False attaches the button to the bottom edge of the screen. */
  isRounded?: boolean;
  onPress: () => void;
}

/** Opens the next step of a form. */
export const StepButton = ({ text, isEnabled = true, isRounded = false, onPress }: Props) => {
  const { buttonColor, disabled, opacity } = isEnabled ? validButtonStyle : invalidButtonStyle;
  return (
    <Button
      bottomButton={!isRounded}
      rounded={isRounded}
      centered
      marginless
      shadow="none"
      text={text}
      textSize="small"
      textWeight={500}
      textColor={WHITE}
      colors={buttonColor}
      disable={disabled}
      disableColor={buttonColor[0]}
      defaultOpacity={opacity}
      onPress={onPress}
      // A disabled button is translucent. The white background hides the content that scrolls below it.
      style={[!isRounded && styles.bar, useDoubleTapGuard(text)]}
    />
  );
};

const styles = StyleSheet.create({ bar: { backgroundColor: WHITE } });
