import { REDDISH, WHITE } from '@/core/util/colors';
import { WP60 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/buttons/Button';

interface Props {
  text: string;
  onPress: () => void;
  /** Swaps the colours, for the less important of two buttons. */
  inverted?: boolean;
}

/** A button in an empty section or list of a profile, for example to upload the first song. */
export const SectionButton = ({ text, onPress, inverted = false }: Props) => (
  <Button
    centered
    marginless
    width={WP60}
    radius={9}
    shadow="none"
    text={text}
    textSize="mini"
    textWeight={500}
    textColor={inverted ? REDDISH : WHITE}
    backgroundColor={inverted ? WHITE : REDDISH}
    onPress={onPress}
  />
);
