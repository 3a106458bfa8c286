import { StyleSheet, View } from 'react-native';

import { pickAudioFile } from '@/core/platform/documents';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertUnreadableFile } from '@/core/services/alerts/alertUnreadableFile';
import { SHIP_GREY_CALM } from '@/core/util/colors';
import { WP25, WP5, WP6 } from '@/core/util/sizes';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { Icon } from '@/ui/kit/pictures/Icon';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { MAX_SONG_BYTES } from './songFormMapper';
import type { SongFormValues } from './songFormMapper';
import { SongPreview } from './SongPreview';
import { UploadLimit } from './UploadLimit';
import { UploadStep } from './UploadStep';

interface Props {
  form: FormRenderProps<SongFormValues>;
  accountType: string;
  navigateTo: NavigateTo;
  /** Pauses the preview of the song. */
  isHidden: boolean;
  onDone: () => void;
}

async function pickSong({ onChange }: Props['form']): Promise<void> {
  let picked;
  try {
    picked = await pickAudioFile();
  } catch (failure) {
    ErrorReporter.notify(failure);
    alertUnreadableFile();
  }
  if (!picked) return;
  onChange('songFile')(picked.size > MAX_SONG_BYTES ? undefined : { ...picked, name: `${picked.name}.mp3` });
  onChange('songSize')(picked.size);
}

/** The page of `SongFileForm` on which the member selects the song file. */
export function SongFileStep({ form, accountType, navigateTo, isHidden, onDone }: Props) {
  const { songFile, songSize = 0 } = form.formData;
  const pick = () => void pickSong(form);
  return (
    <View style={styles.step}>
      {songFile ? (
        <UploadStep button={{ text: 'Selanjutnya', onPress: onDone }} link={{ text: 'Ganti lagu', onPress: pick }}>
          <SongPreview file={songFile} isHidden={isHidden} />
        </UploadStep>
      ) : (
        <UploadStep
          title="Upload Audio File"
          text="Upload lagumu dan bagikan kepada semua orang sekarang!"
          button={{ text: 'Upload lagu', onPress: pick }}
          error={songSize > MAX_SONG_BYTES && 'Failed, file too big'}
          hint="Upload file max. 25 mb (.mp3)"
        >
          <Icon centered type="MaterialCommunityIcons" name="music-note" size={WP25} color={SHIP_GREY_CALM} />
        </UploadStep>
      )}
      <UploadLimit accountType={accountType} navigateTo={navigateTo} />
    </View>
  );
}

const styles = StyleSheet.create({ step: { gap: WP6, padding: WP5 } });
