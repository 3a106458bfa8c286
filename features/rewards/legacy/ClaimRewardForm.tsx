import { Component, createRef } from 'react';
import { StyleSheet } from 'react-native';
import type { TextInput } from 'react-native';

import { GUN_METAL, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP25, WP3, WP5 } from '@/core/util/sizes';
import { isValidPhoneNumber } from '@/core/util/validators';
import { BottomBar } from '@/ui/kit/buttons/BottomBar';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { ModalMessageView } from '@/ui/kit/dialogs/ModalMessageView';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { ValidatedField } from '@/ui/kit/fields/ValidatedField';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { ClaimDone } from '../ClaimDone';
import { PictureRow } from '../PictureRow';

import { ClaimRefused } from './ClaimRefused';
import { sendClaim } from './sendClaim';

const mapParams = (getParam: GetParam<'ClaimRewardForm'>) => ({
  selectedReward: getParam('selectedReward', undefined),
  userReward: getParam('userReward', undefined),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params & { navigation: ScreenNavigation };

interface Delivery {
  full_name: string;
  whatsapp: string;
  address: string;
}

interface State {
  isConfirmVisible: boolean;
  isClaimed: boolean;
  refusal?: string;
}

const EMPTY: Delivery = { full_name: '', whatsapp: '', address: '' };

const isComplete = ({ full_name: name, whatsapp, address }: Delivery) =>
  name.trim() !== '' && address.trim() !== '' && isValidPhoneNumber(whatsapp);

/** Asks for the address to which a physical reward is sent. Belongs to the older rewards programme with stars. */
class ClaimRewardForm extends Component<Props, State> {
  state: State = { isConfirmVisible: false, isClaimed: false };

  _whatsapp = createRef<TextInput>();
  _address = createRef<TextInput>();

  componentDidMount() {
    const { selectedReward, userReward, navigateBack } = this.props;
    if (!selectedReward || !userReward) navigateBack();
  }

  _showConfirm = () => this.setState({ isConfirmVisible: true });

  _closeConfirm = () => this.setState({ isConfirmVisible: false });

  _showRefusal = (refusal: string) => this.setState({ refusal });

  _closeRefusal = () => this.setState({ refusal: undefined });

  onSubmitForm = async ({ formData }: { formData: Delivery }) => {
    const { selectedReward: reward } = this.props;
    if (!reward) return;
    const delivery = { ...formData, whatsapp: formData.whatsapp.replace(/\s/g, '') };
    if (await sendClaim(this.props, reward, delivery, this._showRefusal)) this.setState({ isClaimed: true });
  };

  _renderFields({ formData, onChange }: FormRenderProps<Delivery>) {
    return (
      <>
        <InputTextLight
          bordered
          required
          size="mini"
          label="Full Name"
          placeholder="Enter Full Name for Delivery"
          autoComplete="name"
          autoCapitalize="words"
          returnKeyType="next"
          onSubmit={() => this._whatsapp.current?.focus()}
          value={formData.full_name}
          onChangeText={onChange('full_name')}
        />
        <ValidatedField
          bordered
          required
          check="whatsapp"
          size="mini"
          label="Whatsapp Number"
          placeholder="Ex: 081234567890"
          returnKeyType="done"
          onSubmit={() => this._address.current?.focus()}
          innerRef={this._whatsapp}
          value={formData.whatsapp}
          onChangeText={onChange('whatsapp')}
        />
        <InputTextLight
          bordered
          required
          multiline
          size="mini"
          label="Address"
          subLabel="(for Delivery)"
          placeholder="Enter Address for Delivery"
          innerRef={this._address}
          value={formData.address}
          onChangeText={onChange('address')}
        />
      </>
    );
  }

  _renderForm = (form: FormRenderProps<Delivery>) => {
    const { selectedReward: reward, isLoading, navigateBack } = this.props;
    return (
      <Container
        scrollable
        isAvoidingView
        title="Reward Form"
        onBack={navigateBack}
        isLoading={isLoading}
        scrollBackgroundColor={WHITE}
        scrollContentContainerStyle={styles.page}
        outsideScrollContent={() => (
          <BottomBar isForm>
            <MainButton text="Continue" disabled={!isComplete(form.formData) || isLoading} onPress={this._showConfirm} />
          </BottomBar>
        )}
      >
        <Text size="mini" color={SHIP_GREY}>
          Please complete this form and our team will contact you for processing this reward.
        </Text>
        <Text role="heading" weight={500} color={GUN_METAL}>
          My Reward
        </Text>
        {reward && (
          <PictureRow image={reward.background_img} title={reward.label} titleLines={2} imageSize={WP25}>
            <Text size="xmini" color={SHIP_GREY}>{`Reward for ${reward.type}`}</Text>
          </PictureRow>
        )}
        {this._renderFields(form)}
        <ModalMessageView
          isCancel
          isVisible={this.state.isConfirmVisible}
          toggleModal={this._closeConfirm}
          image={null}
          title={'Your form is ready,\nsend to Velumo team?'}
          buttonPrimaryText="Yes"
          buttonPrimaryBgColor={REDDISH}
          buttonPrimaryAction={form.onSubmit}
          buttonSecondaryText="Check again"
        />
      </Container>
    );
  };

  render() {
    const { isClaimed, refusal } = this.state;
    const { navigation, popToTop } = this.props;
    if (isClaimed)
      return <ClaimDone title="Thank you" text="We’ll be in touch soon!" action="Okay, Got it" onAction={popToTop} />;
    return (
      <>
        <Form<Delivery> initialValue={EMPTY} onSubmit={this.onSubmitForm}>
          {this._renderForm}
        </Form>
        <ClaimRefused refusal={refusal} navigation={navigation} onClose={this._closeRefusal} />
      </>
    );
  }
}

export default memberOnlyScreen<Props, Params>(ClaimRewardForm, mapParams);

const styles = StyleSheet.create({ page: { gap: WP3, padding: WP5 } });
