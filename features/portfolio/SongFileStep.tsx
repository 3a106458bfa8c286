import { Component } from 'react';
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

/** The page of `SongFileForm` on which the member selects the song file. */
export class SongFileStep extends Component<Props, { isTooBig: boolean }> {
  state = { isTooBig: false };

  _pick = async () => {
    const { onChange } = this.props.form;
    let picked;
    try {
      picked = await pickAudioFile();
    } catch (failure) {
      ErrorReporter.notify(failure);
      alertUnreadableFile();
    }
    if (!picked) return;
    const isTooBig = picked.size > MAX_SONG_BYTES;
    onChange('songFile')(isTooBig ? undefined : { ...picked, name: `${picked.name}.mp3` });
    onChange('songSize')(isTooBig ? undefined : picked.size);
    this.setState({ isTooBig });
  };

  render() {
    const { form, accountType, navigateTo, isHidden, onDone } = this.props;
    const { songFile } = form.formData;
    return (
      <View style={styles.step}>
        {songFile ? (
          <UploadStep button={{ text: 'Selanjutnya', onPress: onDone }} link={{ text: 'Ganti lagu', onPress: this._pick }}>
            <SongPreview file={songFile} isHidden={isHidden} />
          </UploadStep>
        ) : (
          <UploadStep
            title="Upload Audio File"
            text="Upload lagumu dan bagikan kepada semua orang sekarang!"
            button={{ text: 'Upload lagu', onPress: this._pick }}
            error={this.state.isTooBig && 'Failed, file too big'}
            hint="Upload file max. 25 mb (.mp3)"
          >
            <Icon centered type="MaterialCommunityIcons" name="music-note" size={WP25} color={SHIP_GREY_CALM} />
          </UploadStep>
        )}
        <UploadLimit accountType={accountType} navigateTo={navigateTo} />
      </View>
    );
  }
}

const styles = StyleSheet.create({ step: { gap: WP6, padding: WP5 } });
