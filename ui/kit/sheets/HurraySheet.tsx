import { StyleSheet } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { GUN_METAL, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP2, WP4, WP40, WP5, WP6, WP80 } from '@/core/util/sizes';

import { BrandButton } from '../buttons/BrandButton';
import { Image } from '../pictures/Image';
import { Text } from '../texts/Text';

import { Sheet } from './Sheet';

interface Props {
  isVisible: boolean;
  /** A square image that replaces the default one. */
  image?: PictureSource;
  title?: string;
  text: string;
  action?: string;
  /** Only called by the button in the sheet, after `onClose`. */
  onDone: () => void;
  /** Must hide the sheet. Called by the button in the sheet and by the phone's back button. */
  onClose: () => void;
  /** Called when the member taps outside the sheet. By default, such a tap does nothing. */
  onBackdrop?: () => void;
}

/**
 * Thanks the member after something was sent successfully. With another image and text, the sheet can also explain why
 * something couldn't be sent.
 */
export const HurraySheet = ({
  isVisible,
  image,
  title = 'Hurraaay !',
  text,
  action = 'THANK YOU!',
  onDone,
  onClose,
  onBackdrop,
}: Props) => {
  const _done = () => {
    onClose();
    onDone();
  };
  return (
    <Sheet isVisible={isVisible} panelStyle={styles.panel} onBackdrop={onBackdrop} onBack={onClose}>
      {image ? (
        <Image source={image} size={WP40} />
      ) : (
        <Image source={require('@/assets/images/promoteArtistPreview.png')} size={WP80} aspectRatio={2.083} />
      )}
      <Text centered role="heading" size="large" weight={500} color={GUN_METAL} style={styles.title}>
        {title}
      </Text>
      <Text centered size="mini" color={SHIP_GREY} style={styles.text}>
        {text}
      </Text>
      <BrandButton width="100%" text={action} onPress={_done} />
    </Sheet>
  );
};

const styles = StyleSheet.create({
  panel: { width: '100%', alignItems: 'center', padding: WP5, backgroundColor: WHITE },
  title: { marginTop: WP4, marginBottom: WP2 },
  text: { marginBottom: WP6 },
});
