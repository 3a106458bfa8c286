import { invalidButtonStyle, validButtonStyle } from '@/core/util/buttonStyles';
import { WHITE } from '@/core/util/colors';
import { Button } from '@/ui/kit/Button';

interface Props {
  text: string;
  isEnabled?: boolean;
  onPress: () => void;
}

/** Leads from one step of a form to the next, along the bottom edge. */
export const StepButton = ({ text, isEnabled = true, onPress }: Props) => {
  const { buttonColor, disabled, opacity } = isEnabled ? validButtonStyle : invalidButtonStyle;
  return (
    <Button
      bottomButton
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
    />
  );
};
