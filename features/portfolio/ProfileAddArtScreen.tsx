import { Component } from 'react';
import { View } from 'react-native';
import { object, string } from 'yup';

import { putProfileEditArt } from '@/core/api/endpoints/portfolio';
import type { PickedPhoto } from '@/core/platform/photos';
import { addArtwork } from '@/core/services/changes/createEndpoints';
import { bytesOfBase64 } from '@/core/util/base64';
import { downloadPicture } from '@/core/util/downloadPicture';
import { fileNameOf } from '@/core/util/fileNameOf';
import { formatBytes } from '@/core/util/formatBytes';
import { WP5 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { FormSection } from '@/ui/kit/forms/FormSection';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { PhotoSheet } from '@/ui/widgets/photo/PhotoSheet';
import { photoSourceRows } from '@/ui/widgets/photo/photoSourceRows';

import { ChosenPicture } from './ChosenPicture';
import { FileCard } from './FileCard';
import { saveWork } from './saveWork';
import { MAX_PICTURE_BYTES } from './songFormMapper';
import { UploadStep } from './UploadStep';

/** If `initialValues` is set, the form edits this artwork. If not, the form adds a new one. */
const mapParams = (getParam: GetParam<'ProfileAddArtScreen'>) => ({
  artwork: getParam('initialValues', undefined),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

interface ArtworkValues {
  title: string;
  description: string;
}

interface Picture {
  uri: string;
  name: string;
  /** The size in bytes. Only set for a picture that the member has just selected. */
  size?: number;
  getBase64: () => Promise<string>;
}

interface State {
  step: 1 | 2;
  /** Only an existing artwork can have several pictures. A newly selected picture replaces all of them. */
  pictures: readonly Picture[];
}

const FORM_VALIDATION = object({ title: string().required(), description: string().required() });

const MAX_CAPTION_LENGTH = 90;
const PHOTO_OPTIONS = { allowsEditing: true, aspect: [1, 1] } as const;

const existingPicture = (url = ''): Picture => ({
  uri: url,
  name: url.split('_').pop() ?? '',
  getBase64: () => downloadPicture(url),
});

/** Adds or edits an artwork with its title and caption. */
class ProfileAddArtScreen extends Component<Props, State> {
  _artwork = this.props.artwork?.[0];
  _initial = { title: this._artwork?.title ?? '', description: this._artwork?.description ?? '' };

  state: State = {
    step: 1,
    pictures: (this.props.artwork ?? []).map(({ attachment_file: url }) => existingPicture(url)),
  };

  _handlePhoto = ({ uri, base64 }: PickedPhoto) =>
    this.setState({
      pictures: [{ uri, name: fileNameOf(uri), size: bytesOfBase64(base64), getBase64: () => Promise.resolve(base64) }],
    });

  _onAddArt = async ({ formData: { title, description } }: { formData: ArtworkValues }) => {
    const { id_user } = this.props.userData;
    const { pictures } = this.state;
    const getBody = async () => {
      const texts = await Promise.all(pictures.map(({ getBase64 }) => getBase64()));
      // Leave out pictures that the service no longer has.
      const available = pictures.flatMap(({ name }, index) => (texts[index] ? [{ name, text: texts[index] }] : []));
      return {
        id_user,
        title,
        description,
        image: available.map(({ text }) => text),
        image_name: available.map(({ name }) => name),
      };
    };
    const options = { message: 'Photo berhasil ditambahkan', mayAskForReview: true };
    const id_journey = this._artwork?.id_journey;
    if (id_journey) await saveWork(this.props, putProfileEditArt, async () => ({ ...(await getBody()), id_journey }), options);
    else await saveWork(this.props, addArtwork, getBody, options);
  };

  _renderPictureStep = (openSheet: () => void) => {
    const [picture] = this.state.pictures;
    const isTooBig = (picture?.size ?? 0) > MAX_PICTURE_BYTES;
    const preview = <ChosenPicture uri={picture?.uri} />;
    return (
      <UploadStep
        title="Upload Photo / Artwork"
        text="Bagikan foto kegiatan bermusikmu atau artwork karyamu disini."
        button={
          picture && !isTooBig
            ? { text: 'Selanjutnya', onPress: () => this.setState({ step: 2 }) }
            : { text: 'Upload Photo', onPress: openSheet }
        }
        error={isTooBig && 'Failed, too big image'}
        hint={picture?.size && !isTooBig ? 'Photo berhasil diupload' : 'Upload file max. 10 mb (jpg, jpeg, png)'}
      >
        {this._artwork ? (
          <Touchable isLarge opacity={0.8} accessibilityLabel="Ganti foto" onPress={openSheet}>
            {preview}
          </Touchable>
        ) : (
          preview
        )}
      </UploadStep>
    );
  };

  _renderTexts({ formData, onChange }: FormRenderProps<ArtworkValues>) {
    const [picture] = this.state.pictures;
    const size = picture?.size && formatBytes(picture.size, true);
    return (
      <View>
        <FormSection title="UPLOADED FILES">
          <FileCard isFilled icon="image" picture={picture} title={picture?.name} text={size ? `Photo • ${size}` : 'Photo'} />
        </FormSection>
        <FormSection isLast>
          <InputTextLight
            bordered
            multiline
            noLineBreaks
            size="mini"
            lineHeight={1}
            maxLine={3}
            labelv2="Photo Title"
            placeholder="Tuliskan judul fotomu"
            value={formData.title}
            onChangeText={onChange('title')}
          />
          <InputTextLight
            bordered
            multiline
            maxLengthFocus
            size="mini"
            labelv2="Caption"
            placeholder="Deskripsikan fotomu"
            maxLength={MAX_CAPTION_LENGTH}
            value={formData.description}
            onChangeText={onChange('description')}
          />
        </FormSection>
      </View>
    );
  }

  _renderPage = (form: FormRenderProps<ArtworkValues>) => {
    const { isLoading, navigateBack } = this.props;
    const isFirst = this.state.step === 1;
    return (
      <FormPage
        isSectioned
        title={`${this._artwork ? 'Edit' : 'Upload'} Photo`}
        // During the upload, the member can go back to the first step. The spinner is then shown there, too.
        action={
          isFirst && !isLoading
            ? undefined
            : { text: 'Upload', isEnabled: form.isValid, isBusy: isLoading, onPress: form.onSubmit }
        }
        leave={{ when: false, onLeave: navigateBack, onPreviousStep: isFirst ? undefined : () => this.setState({ step: 1 }) }}
        page={this.state.step - 1}
      >
        <View style={{ padding: WP5 }}>
          <PhotoSheet options={PHOTO_OPTIONS} onPicked={this._handlePhoto} renderRows={photoSourceRows}>
            {this._renderPictureStep}
          </PhotoSheet>
        </View>
        {this._renderTexts(form)}
      </FormPage>
    );
  };

  render() {
    return (
      <Form<ArtworkValues> initialValue={this._initial} validation={FORM_VALIDATION} onSubmit={this._onAddArt}>
        {this._renderPage}
      </Form>
    );
  }
}

export default memberOnlyScreen<Props, Params>(ProfileAddArtScreen, mapParams);
