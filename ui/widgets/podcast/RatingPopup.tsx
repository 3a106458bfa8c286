import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { postFeedbackAlbum } from '@/core/api/endpoints/feedback';
import { GUN_METAL, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP10, WP5, WP6 } from '@/core/util/sizes';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { Sheet } from '@/ui/kit/sheets/Sheet';
import { Text } from '@/ui/kit/texts/Text';

import { RatingStars } from './RatingStars';

interface Props {
  isVisible: boolean;
  idAlbum: Id;
  idUser: Id | undefined;
  /** Called if the member closes the sheet without a rating. The sheet will then be opened again later. */
  onClose: () => void;
  /** Called when the service has accepted the rating. */
  onRated: () => void;
}

/** Asks the member to rate an album. Keeps the selected stars and the text until the service has accepted the rating. */
export function RatingPopup({ isVisible, idAlbum, idUser, onClose, onRated }: Props) {
  const [stars, setStars] = useState(0);
  const [review, setReview] = useState('');
  const [isSending, setSending] = useState(false);

  const send = async () => {
    const rating = { id_user: idUser, id_ads: idAlbum, stars, description: review || null };
    if (await sendForm({ setLoading: setSending }, postFeedbackAlbum, rating)) onRated();
  };

  return (
    <Sheet isVisible={isVisible} dimming={0.7} panelStyle={styles.panel} onBackdrop={onClose} onBack={onClose}>
      <Text centered role="heading" size="large" weight={500} color={GUN_METAL}>
        Bagaimana podcast ini?
      </Text>
      <RatingStars rating={stars} onChange={setStars} />
      <InputTextLight
        icon="edit"
        value={review}
        onChangeText={setReview}
        autoCapitalize="sentences"
        placeholder="Bantu kami jadi lebih baik.."
      />
      <MainButton text="Kirim Ulasan" disabled={stars === 0 || isSending} onPress={send} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  panel: {
    padding: WP5,
    paddingTop: WP10,
    paddingBottom: WP10,
    gap: WP6,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: WHITE,
  },
});
