import { Component } from 'react';
import { StyleSheet, View } from 'react-native';
import { object, string } from 'yup';

import { postFeedbackAlbum } from '@/core/api/endpoints/feedback';
import { GUN_METAL, PALE_BLUE_TWO, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { fileNameOf } from '@/core/util/fileNameOf';
import { WP12, WP2, WP3 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { MenuOptions } from '@/ui/kit/menus/MenuOptions';
import { Image } from '@/ui/kit/pictures/Image';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { Text } from '@/ui/kit/texts/Text';
import { choosePhoto } from '@/ui/widgets/photo/choosePhoto';
import type { PhotoSource } from '@/ui/widgets/photo/choosePhoto';

import { REPORT_SENT, ReportSent } from './ReportSent';

const EMPTY_FORM = { description: '', attachmentUri: '', attachmentb64: '' };

interface Report {
  description: string;
  attachmentUri: string;
  attachmentb64: string;
}

const FORM_VALIDATION = object({ description: string().required(), attachmentb64: string().required() });

type FormApi = Pick<FormRenderProps<Report>, 'formData' | 'onChange'>;

/** Lets the member report a problem, with a description and a photo. */
class FeedbackScreen extends Component<MemberOnlyScreenProps, { popUpVisible: boolean }> {
  state = { popUpVisible: false };

  _postFeedbacReport = async ({ formData }: { formData: Report }) => {
    const report = {
      id_user: this.props.userData.id_user,
      feedback: 'report' as const,
      description: formData.description,
      attachment: formData.attachmentb64,
    };
    const response = await sendForm(this.props, postFeedbackAlbum, report, { successWhenAway: REPORT_SENT });
    if (response) this.setState({ popUpVisible: true });
  };

  _closeThanks = () => {
    this.setState({ popUpVisible: false });
    this.props.navigateBack();
  };

  _renderAttachment({ formData: { attachmentUri: uri }, onChange }: FormApi) {
    const _delete = () => {
      onChange('attachmentUri')('');
      onChange('attachmentb64')('');
    };
    return (
      <View>
        <Text size="xmini" weight={500} color={SHIP_GREY}>
          UPLOADED FILES
        </Text>
        <View style={styles.file}>
          <Image source={{ uri }} size={WP12} imageStyle={styles.thumbnail} />
          <Text numberOfLines={1} size="mini" color={GUN_METAL} style={styles.name}>
            {fileNameOf(uri)}
          </Text>
          <IconTextLink text="Delete" icon="delete" onPress={_delete} style={styles.delete} />
        </View>
      </View>
    );
  }

  _renderUpload({ onChange }: FormApi) {
    const _attach = async (source: PhotoSource) => {
      const picture = await choosePhoto(source);
      if (!picture) return;
      onChange('attachmentUri')(picture.uri);
      onChange('attachmentb64')(picture.base64);
    };
    return (
      <View style={styles.upload}>
        <Text size="mini" weight={500} color={GUN_METAL}>
          Lengkapi laporanmu dengan foto
        </Text>
        <Text size="mini" color={SHIP_GREY}>
          Laporkan kendala yang kamu hadapi didalam aplikasi Velumo dan bantu kami untuk menjadi lebih baik.
        </Text>
        <MenuOptions
          triggerComponent={(toggleModal) => (
            <ButtonV2 text="Upload Foto" textColor={REDDISH} borderColor={REDDISH} onPress={toggleModal} style={styles.button} />
          )}
          options={[
            { title: 'Choose from Library', iconName: 'image-outline', withBorder: true, onPress: () => _attach('library') },
            { title: 'Take Photo', iconName: 'camera-outline', onPress: () => _attach('camera') },
          ]}
        />
        <Text size="xmini" color={SHIP_GREY}>
          Upload file max. 10 mb (jpg, jpeg, png)
        </Text>
      </View>
    );
  }

  render() {
    const { isLoading, navigateBack } = this.props;
    return (
      <>
        <Form<Report> initialValue={EMPTY_FORM} validation={FORM_VALIDATION} onSubmit={this._postFeedbacReport}>
          {({ isValid, isDirty, onSubmit, ...form }) => (
            <FormPage
              title="Feedback & Report"
              isLoading={isLoading}
              action={{ text: 'Kirim', isEnabled: isValid && isDirty, isBusy: isLoading, onPress: onSubmit }}
              leave={{ when: isDirty, onLeave: navigateBack }}
            >
              <InputTextLight
                bordered
                multiline
                lineHeight={4}
                size="mini"
                labelv2="Jelaskan masalah yang kamu alami"
                placeholder="Tuliskan masalah yang kamu hadapi agar kami dapat membantumu dan semua pengguna Velumo"
                value={form.formData.description}
                onChangeText={form.onChange('description')}
                style={styles.description}
              />
              {form.formData.attachmentUri !== '' && this._renderAttachment(form)}
              {this._renderUpload(form)}
            </FormPage>
          )}
        </Form>
        <ReportSent isVisible={this.state.popUpVisible} onClose={this._closeThanks} />
      </>
    );
  }
}

export default memberOnlyScreen(FeedbackScreen);

const styles = StyleSheet.create({
  description: { marginBottom: 0 },
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP3,
    marginTop: WP2,
    padding: WP2,
    borderWidth: 1,
    borderColor: PALE_BLUE_TWO,
    borderRadius: 6,
    backgroundColor: WHITE,
  },
  thumbnail: { borderRadius: 6 },
  name: { flex: 1 },
  delete: { alignSelf: 'center' },
  upload: { gap: WP2 },
  button: { height: 46 },
});
