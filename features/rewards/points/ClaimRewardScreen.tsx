import { Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { object, string } from 'yup';

import { claimReward } from '@/core/services/changes/createEndpoints';
import { GUN_METAL, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP2, WP3, WP5 } from '@/core/util/sizes';
import { isEmailValid, isValidPhoneNumber } from '@/core/util/validators';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { ValidatedField } from '@/ui/kit/fields/ValidatedField';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { CheckboxIcon } from '@/ui/kit/pictures/CheckboxIcon';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { Text } from '@/ui/kit/texts/Text';

import { PictureRow } from '../PictureRow';

import { PointValue } from './PointValue';
import { TnC_CONTENT } from './rewardConstants';
import { TextListModal } from './TextListModal';

const mapParams = (getParam: GetParam<'ClaimRewardScreen'>) => ({ reward: getParam('reward', undefined) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

interface RewardClaim {
  full_name: string;
  email: string;
  address: string;
  phone: string;
  acceptTnC: boolean;
}

const EMPTY: RewardClaim = { full_name: '', email: '', address: '', phone: '', acceptTnC: false };
const FILLED = string().trim().required();
const VALIDATION = object({ full_name: FILLED, email: FILLED, phone: FILLED, address: FILLED });

/** Asks for the address to which a reward of the points programme is sent. */
class ClaimRewardScreen extends Component<Props> {
  _terms = createRef<TextListModal>();

  componentDidMount() {
    if (!this.props.reward) this.props.navigateBack();
  }

  _onSubmit = async ({ formData: { acceptTnC: _isAccepted, ...values } }: { formData: RewardClaim }) => {
    const { reward, userData, navigateTo } = this.props;
    if (!reward) return;
    const body = { id_user: userData.id_user, id_reward: reward.id_reward, ...values };
    // Replace the form, so that "Back" doesn't return to it.
    if (await sendForm(this.props, claimReward, body)) navigateTo('SuccessClaimRewardScreen', undefined, 'replace');
  };

  _renderTerms({ formData: { acceptTnC: isChecked }, onChange }: FormRenderProps<RewardClaim>) {
    const color = isChecked ? REDDISH : SHIP_GREY;
    return (
      <View style={styles.terms}>
        <Touchable
          role="checkbox"
          checked={isChecked}
          accessibilityLabel="Saya menyetujui Syarat & Ketentuan yang berlaku"
          onPress={() => onChange('acceptTnC')(!isChecked)}
        >
          <CheckboxIcon isChecked={isChecked} size="huge" />
        </Touchable>
        <Text size="mini" color={color} style={styles.agreement}>
          {'Saya menyetujui '}
          <Text
            role="link"
            size="mini"
            weight={600}
            color={color}
            style={styles.link}
            onPress={() => this._terms.current?.openModal()}
          >
            {'Syarat & Ketentuan'}
          </Text>
          {' yang berlaku'}
        </Text>
      </View>
    );
  }

  _renderFields({ formData, onChange }: FormRenderProps<RewardClaim>) {
    return (
      <View>
        <InputTextLight
          bordered
          size="mini"
          labelv2="Nama Lengkap"
          placeholder="Pastikan nama pemenang dan penerima sama"
          autoComplete="name"
          autoCapitalize="words"
          value={formData.full_name}
          onChangeText={onChange('full_name')}
        />
        <ValidatedField
          bordered
          hideError
          check="email"
          size="mini"
          labelv2="Email"
          placeholder="Masukan email aktifmu"
          value={formData.email}
          onChangeText={onChange('email')}
        />
        <InputTextLight
          bordered
          multiline
          lineHeight={3}
          maxLine={4}
          size="mini"
          labelv2="Alamat"
          placeholder="Tenang saja, alamatmu tidak akan tersebar"
          value={formData.address}
          onChangeText={onChange('address')}
        />
        <ValidatedField
          bordered
          hideError
          check="whatsapp"
          size="mini"
          labelv2="No. Telephone"
          subLabel="(Whatsapp)"
          placeholder="Pastikan tersambung dengan Whatsapp"
          value={formData.phone}
          onChangeText={onChange('phone')}
        />
      </View>
    );
  }

  _renderForm = (form: FormRenderProps<RewardClaim>) => {
    const { email, phone, acceptTnC: isChecked } = form.formData;
    const isReady = form.isValid && isChecked && isEmailValid(email) && isValidPhoneNumber(phone);
    return (
      <>
        <View>
          <Text role="heading" weight={500} color={GUN_METAL}>
            Data Pribadi
          </Text>
          <Text size="mini" color={SHIP_GREY}>
            Isi data dibawah ini untuk proses pengiriman
          </Text>
        </View>
        {this._renderFields(form)}
        {this._renderTerms(form)}
        <MainButton text="Kirim" disabled={!isReady || this.props.isLoading} onPress={form.onSubmit} />
      </>
    );
  };

  render() {
    const { reward, isLoading, navigateBack } = this.props;
    return (
      <Container
        scrollable
        isAvoidingView
        title="Kotak Hadiah"
        onBack={navigateBack}
        isLoading={isLoading}
        scrollBackgroundColor={WHITE}
        scrollContentContainerStyle={styles.page}
      >
        {reward && (
          <>
            <Text size="mini" color={SHIP_GREY}>
              Selangkah lagi untuk memiliki:
            </Text>
            <PictureRow image={reward.image} title={reward.reward_name}>
              <PointValue value={`${reward.total_point}`} />
            </PictureRow>
            <Form<RewardClaim> initialValue={EMPTY} validation={VALIDATION} onSubmit={this._onSubmit}>
              {this._renderForm}
            </Form>
          </>
        )}
        <TextListModal ref={this._terms} list title="Syarat & Ketentuan: Hadiah & Peserta" content={TnC_CONTENT} />
      </Container>
    );
  }
}

export default memberOnlyScreen<Props, Params>(ClaimRewardScreen, mapParams);

const styles = StyleSheet.create({
  page: { gap: WP3, padding: WP5 },
  terms: { flexDirection: 'row', alignItems: 'center', gap: WP2, marginBottom: WP5 },
  agreement: { flex: 1 },
  link: { textDecorationLine: 'underline' },
});
