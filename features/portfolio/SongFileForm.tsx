import { Component } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Endpoint } from '@/core/api/endpoint';
import { getProfileSongs, postMusicFile, putSongFile } from '@/core/api/endpoints/portfolio';
import { mapResult } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { addFile } from '@/core/platform/documents';
import type { PickedDocument } from '@/core/platform/documents';
import { addSongFile } from '@/core/services/changes/createEndpoints';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { downloadPicture } from '@/core/util/downloadPicture';
import { objectMapper } from '@/core/util/objectMapper';
import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { WP3 } from '@/core/util/sizes';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { FormSection } from '@/ui/kit/forms/FormSection';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { GenreField } from '@/ui/widgets/pickers/GenreField';

import { FileCard } from './FileCard';
import { saveWork } from './saveWork';
import { SongCoverStep } from './SongCoverStep';
import { SongFileStep } from './SongFileStep';
import { EMPTY_SONG, FORM_VALIDATION, MAPPER_FOR_API, songFormValuesOf } from './songFormMapper';
import type { SongFormValues } from './songFormMapper';

/** If `id` is set, the form edits this song. If not, the form adds a new one. */
const mapParams = (getParam: GetParam<'SongFileForm'>) => ({
  id: readId(getParam('id', '')),
  accountType: getParam('accountType', ''),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;
type FormApi = FormRenderProps<SongFormValues>;

/** The first page contains all fields. On the other pages, the member selects a file. */
const PAGES = ['fields', 'song', 'artwork'] as const;

/** The progress after the file was uploaded. The rest is for the request that saves the song. */
const UPLOAD_SHARE = 0.9;

interface State {
  song: LoadedRecord<SongFormValues>;
  page: (typeof PAGES)[number];
  uploadProgress: number;
}

/** Adds a song by uploading a file, or edits a song that was added this way. */
class SongFileForm extends Component<Props, State> {
  _song = createRecordLoader<SongFormValues>({
    onChange: (song) => this.setState({ song }),
    load: async () => {
      const response = await sendRequest(getProfileSongs, { id_journey: this.props.id });
      return mapResult(response, ([song]) => song && songFormValuesOf(song));
    },
  });

  /** The last uploaded file. If the song couldn't be saved, the next attempt doesn't upload this file again. */
  _uploaded?: { file: PickedDocument; id: Id };

  state: State = { song: this._song.loaded, page: 'fields', uploadProgress: 0 };

  componentDidMount() {
    if (this.props.id) void this._song.load();
  }

  /** Uploads the song file, and resolves with its id. After a failure, resolves with `undefined`. */
  async _upload(file: PickedDocument): Promise<Id | undefined> {
    if (file === this._uploaded?.file) return this._uploaded.id;
    const upload: Endpoint<FormData, { id_song: Id }> = (form) =>
      postMusicFile(form, {
        onUploadProgress: (sent, total) => this.setState({ uploadProgress: (UPLOAD_SHARE * sent) / total }),
      });
    const getForm = async () => {
      const form = new FormData();
      form.append('id_user', this.props.userData.id_user);
      await addFile(form, 'music_file', file);
      return form;
    };
    const response = await sendForm(this.props, upload, getForm, { canLeave: true });
    if (response) this._uploaded = { file, id: response.result.id_song };
    return response?.result.id_song;
  }

  _onSubmit = async ({ formData }: { formData: SongFormValues }) => {
    const { id, userData, isUnmounted } = this.props;
    const { songFile, songId, coverImageb64, coverImageUri } = formData;
    const id_song = songFile ? await this._upload(songFile) : songId;
    // If the member has discarded the form during the upload, don't save the song.
    if ((songFile && !id_song) || isUnmounted()) return;
    const getSong = async () => ({
      ...objectMapper(formData, MAPPER_FOR_API),
      cover_image: coverImageb64 || (await downloadPicture(coverImageUri)),
      id_user: userData.id_user,
      id_song,
      ...(id && { id_journey: id }),
    });
    const message = id ? 'Lagu berhasil diperbarui' : 'Lagu berhasil diupload';
    await saveWork(this.props, id ? putSongFile : addSongFile, getSong, { message, mayAskForReview: !id });
  };

  _showFields = () => this.setState({ page: 'fields' });

  _renderFiles({ formData }: FormApi) {
    const { songFile, songUrl, songName, coverImageUri: cover, coverImageName } = formData;
    const hasSong = !!songUrl || !!songFile;
    return (
      <FormSection title="ADD SONG & ARTWORK">
        <FileCard
          icon="music-note"
          isFilled={hasSong}
          title={hasSong ? songFile?.name || songName : 'Upload Audio File'}
          text={hasSong ? 'Ubah lagu' : 'Upload lagumu max. 25 mb (.mp3)'}
          onPress={() => this.setState({ page: 'song' })}
        />
        <FileCard
          icon="image-plus"
          isFilled={false}
          picture={cover ? { uri: cover } : undefined}
          title={cover ? coverImageName || songName : 'Upload Image/Artwork'}
          text={cover ? 'Ubah foto' : 'Upload file max. 10 mb (.jpg/.png)'}
          onPress={() => this.setState({ page: 'artwork' })}
        />
      </FormSection>
    );
  }

  _renderDetails({ formData, onChange }: FormApi) {
    const field = { bordered: true, size: 'mini' } as const;
    const longField = { ...field, multiline: true, noLineBreaks: true, lineHeight: 1, maxLine: 3 } as const;
    return (
      <FormSection isLast title="BASIC INFORMATIONS">
        <InputTextLight
          {...longField}
          labelv2="Song Title"
          placeholder="Tuliskan judul lagu karyamu"
          value={formData.title}
          onChangeText={onChange('title')}
        />
        <InputTextLight
          {...longField}
          labelv2="Album Name"
          placeholder="Tuliskan nama album dari lagumu"
          value={formData.albumName}
          onChangeText={onChange('albumName')}
        />
        <InputTextLight
          {...longField}
          labelv2="Artist Name"
          placeholder="Tuliskan nama artist pada lagumu"
          value={formData.artistName}
          onChangeText={onChange('artistName')}
        />
        <GenreField
          isToggled
          label="Genre"
          header="Cari Genre"
          placeholder="Coba cari Genre"
          createNew={false}
          quickSearch={undefined}
          link={this.props.id ? <IconTextLink text="Ubah Genre" icon="pencil" /> : undefined}
          genres={formData.genre}
          onChange={onChange('genre')}
        />
        <InputTextLight
          {...field}
          keyboardType="number-pad"
          labelv2="Tahun Release"
          placeholder="Tahun pembuatan lagumu. Contoh: 2020"
          maxLength={4}
          showLength={false}
          value={formData.year}
          onChangeText={onChange('year')}
          style={styles.year}
        />
      </FormSection>
    );
  }

  _renderPage = (form: FormApi) => {
    const { accountType, isLoading, navigateTo } = this.props;
    const { page, uploadProgress } = this.state;
    const isFirstPage = page === 'fields';
    return (
      <FormPage
        isSectioned
        title={this._title()}
        action={isFirstPage ? { text: 'Publish', isEnabled: form.isValid, isBusy: isLoading, onPress: form.onSubmit } : undefined}
        leave={{
          when: form.isDirty,
          template: { variant: 'sheet', title: 'Upss, are you sure?', stay: 'Back' },
          onLeave: this.props.navigateBack,
          onPreviousStep: isFirstPage ? undefined : this._showFields,
        }}
        progress={{ progress: uploadProgress, jumps: true }}
        page={PAGES.indexOf(page)}
      >
        <View>
          {this._renderFiles(form)}
          {this._renderDetails(form)}
        </View>
        <SongFileStep
          form={form}
          accountType={accountType}
          navigateTo={navigateTo}
          isHidden={page !== 'song'}
          onDone={this._showFields}
        />
        <SongCoverStep form={form} onDone={this._showFields} />
      </FormPage>
    );
  };

  _title = () => (this.props.id ? 'Edit Lagu' : 'Tambahkan Lagu');

  _renderForm = (song: SongFormValues) => (
    <Form<SongFormValues> initialValue={song} validation={FORM_VALIDATION} onSubmit={this._onSubmit}>
      {this._renderPage}
    </Form>
  );

  _renderFrame = (content: ReactElement) => (
    <Container title={this._title()} onBack={this.props.navigateBack}>
      {content}
    </Container>
  );

  render() {
    if (!this.props.id) return this._renderForm(EMPTY_SONG);
    return (
      <LoadedView
        {...this.state.song}
        refusalMeansNotFound
        onBack={this.props.navigateBack}
        onRetry={this._song.load}
        renderFrame={this._renderFrame}
      >
        {this._renderForm}
      </LoadedView>
    );
  }
}

export default memberOnlyScreen<Props, Params>(SongFileForm, mapParams);

const styles = StyleSheet.create({ year: { marginTop: WP3 } });
