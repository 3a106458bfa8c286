import type { PictureSource } from '@/core/platform/picture';
import { GREY_CALM } from '@/core/util/colors';
import { WP7 } from '@/core/util/sizes';
import { MenuLine, MenuRow } from '@/ui/kit/menus/MenuRow';

interface OptionRowProps {
  type?: 'separator' | 'menu';
  label?: string;
  image?: PictureSource;
  onPress?: () => void;
}

/** A row of a menu with a picture and a label, or a line that separates two rows. */
export const OptionRow = ({ type, label, image, onPress }: OptionRowProps) =>
  type === 'separator' ? (
    <MenuLine color={GREY_CALM} />
  ) : (
    <MenuRow title={label} titleSize="medium" image={image} imageSize={WP7} onPress={onPress} />
  );
