import type { CallOptions, Endpoint } from '@/core/api/endpoint';
import { postMusicFile, putSongFile } from '@/core/api/endpoints/portfolio';
import type { ApiResult } from '@/core/api/envelope';
import { addFile } from '@/core/platform/documents';
import type { PickedDocument } from '@/core/platform/documents';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { addSongFile } from '@/core/services/changes/createEndpoints';
import { objectMapper } from '@/core/util/objectMapper';
import type { Id } from '@/core/util/read';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { sendForm } from '@/ui/kit/screen/sendForm';

import { saveWork } from './saveWork';
import { MAPPER_FOR_API } from './songFormMapper';
import type { SongFormValues } from './songFormMapper';

interface SongScreen extends MemberOnlyScreenProps {
  /** The id of the song that is being edited, or '' for a new song. */
  id: Id;
  refreshProfile?: () => unknown;
}

/** The progress after the file was uploaded. The rest is for the request that saves the song. */
const UPLOAD_SHARE = 0.9;

/** Sends the form for a song: uploads the selected file, and then saves the song. */
export class SongSender {
  _discarded = new AbortController();
  _uploadedFile?: { file: PickedDocument; id: Id };

  constructor(
    readonly _getScreen: () => SongScreen,
    /** Called during the upload, with a number from 0 to 0.9. */
    readonly _onProgress: (progress: number) => void,
  ) {}

  /**
   * Call this when the member leaves the form without saving. Cancels the upload. But if the song itself is already being saved,
   * this continues, and the member gets the confirmation.
   */
  discard() {
    this._discarded.abort();
  }

  _onFailure = ({ message }: ApiResult) => {
    if (!this._discarded.signal.aborted) alertMessage(null, message);
  };

  /**
   * Uploads a song file, and resolves with its id. If an earlier attempt has uploaded this file but couldn't save the song, the
   * file isn't uploaded again. After a failure, shows the reason and resolves with `undefined`.
   */
  async _upload(file: PickedDocument): Promise<Id | undefined> {
    if (file === this._uploadedFile?.file) return this._uploadedFile.id;
    const screen = this._getScreen();
    const upload: Endpoint<FormData, { id_song: Id }> = (form) =>
      postMusicFile(form, {
        cancelToken: this._discarded,
        onUploadProgress: (sent, total) => this._onProgress((UPLOAD_SHARE * sent) / total),
      });
    const getForm = async () => {
      const form = new FormData();
      form.append('id_user', screen.userData.id_user);
      await addFile(form, 'music_file', file);
      return form;
    };
    const response = await sendForm(screen, upload, getForm, { onFailure: this._onFailure, canLeave: true });
    if (response) this._uploadedFile = { file, id: response.result.id_song };
    return response?.result.id_song;
  }

  /**
   * Returns the options for the request that saves the song. They only cancel this request if the member has discarded the form
   * before the request is sent.
   */
  _saveOptions(): CallOptions {
    const discarded = this._discarded;
    return {
      // This is a getter, because `addSongFile` may first check whether the song already exists. The member may discard the
      // form during this check.
      get cancelToken() {
        return discarded.signal.aborted ? discarded : undefined;
      },
    };
  }

  /**
   * Resolves with true if the service has saved the song. `getStoredCover` loads the current cover of an edited song, because the
   * service expects it again with every edit.
   */
  async send(values: SongFormValues, getStoredCover?: () => Promise<string>): Promise<boolean> {
    const screen = this._getScreen();
    const { id, userData, refreshProfile } = screen;
    const { songFile, songId, coverImageb64 } = values;
    const id_song = songFile ? await this._upload(songFile) : songId;
    if (songFile && !id_song) return false;
    const save: Endpoint<Parameters<typeof putSongFile>[0], unknown> = (song) =>
      (id ? putSongFile : addSongFile)(song, this._saveOptions());
    const getSong = async () => ({
      ...objectMapper(values, MAPPER_FOR_API),
      cover_image: coverImageb64 || (await getStoredCover?.()),
      id_user: userData.id_user,
      id_song,
      ...(id && { id_journey: id }),
    });
    return saveWork(screen, save, getSong, {
      message: id ? 'Lagu berhasil diperbarui' : 'Lagu berhasil diupload',
      mayAskForReview: !id,
      refresh: refreshProfile,
      onFailure: this._onFailure,
    });
  }
}
