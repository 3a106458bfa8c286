import { StyleSheet, View } from 'react-native';

import { bytesOfBase64 } from '@/core/util/base64';
import { fileNameOf } from '@/core/util/fileNameOf';
import { WP5 } from '@/core/util/sizes';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { choosePhoto } from '@/ui/widgets/photo/choosePhoto';

import { ChosenPicture } from './ChosenPicture';
import { MAX_PICTURE_BYTES } from './songFormMapper';
import type { SongFormValues } from './songFormMapper';
import { UploadStep } from './UploadStep';

interface Props {
  form: FormRenderProps<SongFormValues>;
  onDone: () => void;
}

async function pickCover({ onChange }: Props['form']): Promise<void> {
  const picked = await choosePhoto('library', { allowsEditing: true, aspect: [1, 1] });
  if (!picked) return;
  const size = bytesOfBase64(picked.base64);
  const isTooBig = size > MAX_PICTURE_BYTES;
  onChange('coverImageUri')(isTooBig ? '' : picked.uri);
  onChange('coverImageb64')(isTooBig ? '' : picked.base64);
  onChange('coverImageName')(fileNameOf(picked.uri));
  onChange('coverImageSize')(size);
}

/** The page of `SongFileForm` on which the member selects the cover of the song. */
export function SongCoverStep({ form, onDone }: Props) {
  const { coverImageUri: cover, coverImageName: name, coverImageSize: size = 0 } = form.formData;
  const pick = () => void pickCover(form);
  return (
    <View style={styles.step}>
      <UploadStep
        title="Upload Artwork"
        text={name || 'Upload gambar artwork dari lagumu'}
        button={cover ? { text: 'Selanjutnya', onPress: onDone } : { text: 'Upload File Artwork', onPress: pick }}
        error={size > MAX_PICTURE_BYTES && 'Failed, too big image'}
        hint="Upload file max. 10 mb (jpg, jpeg, png)"
        link={cover ? { text: 'Ganti foto', onPress: pick } : undefined}
      >
        <ChosenPicture uri={cover} />
      </UploadStep>
    </View>
  );
}

const styles = StyleSheet.create({ step: { padding: WP5 } });
