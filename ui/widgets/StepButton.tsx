import { StyleSheet } from 'react-native';

import { invalidButtonStyle, validButtonStyle } from '@/core/util/buttonStyles';
import { WHITE } from '@/core/util/colors';
import { Button } from '@/ui/kit/buttons/Button';

interface Props {
  text: string;
  isEnabled?: boolean;
  /** If false, the button is a bar at the bottom edge of the screen. */
  isRounded?: boolean;
  onPress: () => void;
}

/** The button that leads to the next step of a form. */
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
      // A disabled button is translucent. Without a white background, the content behind the button would be visible.
      style={!isRounded && styles.bar}
    />
  );
};

const styles = StyleSheet.create({ bar: { backgroundColor: WHITE } });
