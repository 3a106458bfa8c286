import { Component } from 'react';
import { object, string } from 'yup';

import { putProfileEditVideo } from '@/core/api/endpoints/portfolio';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { addVideo } from '@/core/services/changes/createEndpoints';
import { checkPage } from '@/core/services/pagePreviewLoader';
import { toWebUrl } from '@/core/util/isWebUrl';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { Form } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';

import { saveWork } from './saveWork';

/** If `initialValues` is set, the form edits this video. If not, the form adds a new one. */
const mapParams = (getParam: GetParam<'ProfileAddVideoScreen'>) => ({
  video: getParam('initialValues', undefined),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

interface VideoValues {
  videoUrl: string;
  title: string;
}

const FORM_VALIDATION = object({ title: string().required(), videoUrl: string().required() });

/** Adds a video by the URL of its web page, or edits an existing video. */
class ProfileAddVideoScreen extends Component<Props> {
  _initial: VideoValues = { videoUrl: this.props.video?.videoUrl ?? '', title: this.props.video?.title ?? '' };

  _onAddVideo = async ({ formData: { videoUrl, title } }: { formData: VideoValues }) => {
    const url_video = toWebUrl(videoUrl) ?? videoUrl;
    const {
      video,
      userData: { id_user },
      setLoading,
    } = this.props;
    setLoading(true);
    try {
      await checkPage(url_video);
    } catch {
      setLoading(false);
      alertMessage('Oops!', 'Please insert valid video url');
      return;
    }
    const body = { id_user, title, url_video };
    if (video) {
      const { id_journey, description } = video;
      const options = { message: 'Video berhasil diperbarui' };
      await saveWork(this.props, putProfileEditVideo, { ...body, id_journey, description }, options);
    } else {
      const options = { message: 'Video berhasil diupload', mayAskForReview: true };
      await saveWork(this.props, addVideo, body, options);
    }
  };

  render() {
    const { isLoading, navigateBack } = this.props;
    return (
      <Form<VideoValues> initialValue={this._initial} validation={FORM_VALIDATION} onSubmit={this._onAddVideo}>
        {({ formData, isValid, onChange, onSubmit }) => (
          <FormPage
            title="Upload Video"
            action={{ text: 'Upload', isEnabled: isValid, isBusy: isLoading, onPress: onSubmit }}
            leave={{ when: false, onLeave: navigateBack }}
          >
            <InputTextLight
              bordered
              size="mini"
              keyboardType="url"
              labelv2="Link Video"
              placeholder="Masukan link/url video kamu"
              value={formData.videoUrl}
              onChangeText={onChange('videoUrl')}
            />
            <InputTextLight
              bordered
              size="mini"
              labelv2="Judul Video"
              placeholder="Tuliskan judul video kamu"
              value={formData.title}
              onChangeText={onChange('title')}
            />
          </FormPage>
        )}
      </Form>
    );
  }
}

export default memberOnlyScreen<Props, Params>(ProfileAddVideoScreen, mapParams);
