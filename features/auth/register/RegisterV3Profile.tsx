import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { postRegisterV3SetupProfile, getDetailReferralCode } from '@/core/api/endpoints/auth';
import { outcomeOf } from '@/core/api/envelope';
import type { Outcome } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import type { RegisterData } from '@/core/store/register';
import type { RootState } from '@/core/store/rootReducer';
import { readId, readText } from '@/core/util/read';
import { WP4 } from '@/core/util/sizes';
import { titleCase } from '@/core/util/titleCase';
import { safeMaxLength } from '@/ui/kit/fields/safeMaxLength';
import type { SuggestionItem } from '@/ui/kit/fields/suggestionQuery';
import { CITY_SOURCE } from '@/ui/widgets/pickers/pickSources';
import { SelectionBar } from '@/ui/widgets/pickers/SelectionBar';
import { SelectModalV3 } from '@/ui/widgets/pickers/SelectModalV3';

import { AuthField } from '../AuthField';

import { profileRequest } from './profileRequest';
import { ProfileTypeChoice } from './ProfileTypeChoice';
import { PROFILE_TYPE_OPTIONS } from './profileTypes';
import { ReferralCode } from './ReferralCode';
import { RegisterFieldLabel } from './RegisterFieldLabel';
import { RegisterSelectField } from './RegisterSelectField';
import { RegisterStepButtons } from './RegisterStepButtons';
import { RegisterStepLayout } from './RegisterStepLayout';
import { setData, setStep } from './registration';
import { sendStep } from './sendStep';
import { STEP } from './steps';

interface Props {
  performHttp: boolean;
  data: RegisterData;
}

interface State {
  /** The result of the last check of the referral code. `null` until the service has responded. */
  referralOutcome: Outcome | null;
  dontHaveReferral: boolean;
}

const MAX_NAME_LENGTH = 53;
const GENDERS = [
  { key: 'male', text: 'Male' },
  { key: 'female', text: 'Female' },
];

class Profile extends PureComponent<Props, State> {
  state: State = { referralOutcome: null, dontHaveReferral: false };

  componentDidMount() {
    // After a restart of the app, the form may already contain a referral code. The result of its check isn't stored. So
    // check the code again.
    this._retryReferral();
  }

  /** Each type of profile has its own categories, so a former choice doesn't apply any more. */
  _chooseType = (profile_type: string) =>
    setData({ profile_type, gender: null, job_group_name: null, other_job_group_name: undefined });

  /**
   * Refuses a text that is too long, so that the field keeps its former text. The field has no `maxLength`, because phones
   * would then cut off a pasted name.
   */
  _changeName = (name: string) => {
    if (name.length <= safeMaxLength(MAX_NAME_LENGTH, this.props.data.name ?? '')) setData({ name });
  };

  _changeCity = (pick: SuggestionItem | string) => {
    const city = typeof pick === 'string' ? {} : pick;
    setData({ id_city: readId(city.id_city) || null, city_name: readText(city.city_name) });
  };

  _removeCity = () => this._changeCity({});

  _changeGender = (gender: string) => setData({ gender });

  _changeReferral = (text: string) => {
    const code = text.trim();
    setData({ referral_code: code || null });
    this.setState({ referralOutcome: null });
    void this.validateReferral(code);
  };

  _retryReferral = () => void this.validateReferral(this.props.data.referral_code);

  _toggleReferral = () => this.setState(({ dontHaveReferral }) => ({ dontHaveReferral: !dontHaveReferral }));

  validateReferral = async (referral_code: string | null) => {
    if (!referral_code) return;
    const referralOutcome = outcomeOf(await sendRequest(getDetailReferralCode, { referral_code }));
    if (referral_code === this.props.data.referral_code) this.setState({ referralOutcome });
  };

  /** Returns false for members who registered with Apple. They aren't asked for their city and gender. */
  _needsCity = () => this.props.data.registered_via !== 'apple';

  _needsGender = () => this._needsCity() && this.props.data.profile_type !== 'group';

  _isComplete(): boolean {
    const { name, id_city, gender } = this.props.data;
    const hasReferral = this.state.dontHaveReferral || this._referral() !== null;
    return Boolean(name?.trim() && (id_city || !this._needsCity()) && (gender || !this._needsGender()) && hasReferral);
  }

  /** Returns the referral code if its field is visible and the service has confirmed the code. Otherwise, returns `null`. */
  _referral(): string | null {
    const { dontHaveReferral, referralOutcome } = this.state;
    return (!dontHaveReferral && referralOutcome === 'accepted' && this.props.data.referral_code) || null;
  }

  onSubmit = async () => {
    const { data } = this.props;
    const accepted = await sendStep(postRegisterV3SetupProfile, { ...profileRequest(data), referral_code: this._referral() });
    if (accepted) setStep(STEP.category);
  };

  _renderCity() {
    const { data, performHttp } = this.props;
    const city = data.city_name ?? '';
    return (
      <SelectModalV3
        asObject
        showSelection
        refreshOnSelect
        createNew={false}
        header="Kota/Lokasi"
        placeholder="Coba cari Kota"
        {...CITY_SOURCE}
        reformatFromApi={titleCase}
        selected={city}
        selection={city}
        disabled={performHttp}
        onChange={this._changeCity}
        onRemoveSelection={this._removeCity}
        triggerComponent={<RegisterSelectField label="Kota" value={city} placeholder="Tuliskan kota domisili kamu saat ini" />}
      />
    );
  }

  render() {
    const { data, performHttp } = this.props;
    const { referralOutcome, dontHaveReferral } = this.state;
    const type = PROFILE_TYPE_OPTIONS.find(({ key }) => key === data.profile_type);
    if (!type) return <ProfileTypeChoice onSelect={this._chooseType} />;
    return (
      <RegisterStepLayout showAvatar>
        <RegisterFieldLabel isHeading title={type.headerLabel} />
        <View style={performHttp && styles.waiting}>
          <AuthField
            label={type.nameLabel}
            value={data.name ?? ''}
            onChangeText={this._changeName}
            placeholder={type.namePlaceholder}
            autoCapitalize="words"
            autoComplete="name"
            editable={!performHttp}
          />
          {this._needsCity() ? this._renderCity() : null}
          {this._needsGender() ? (
            <View style={styles.gender}>
              <RegisterFieldLabel title="Gender" />
              <SelectionBar options={GENDERS} selectedValue={data.gender} onPress={this._changeGender} />
            </View>
          ) : null}
          <ReferralCode
            code={data.referral_code ?? ''}
            outcome={referralOutcome}
            dontHaveReferral={dontHaveReferral}
            editable={!performHttp}
            onChangeCode={this._changeReferral}
            onRetry={this._retryReferral}
            onToggle={this._toggleReferral}
          />
        </View>
        <RegisterStepButtons text="Buat Akun" isComplete={this._isComplete()} onPress={() => void this.onSubmit()} />
      </RegisterStepLayout>
    );
  }
}

const styles = StyleSheet.create({
  waiting: { opacity: 0.6 },
  gender: { marginBottom: WP4 },
});

export const RegisterV3Profile = connect(({ register: { behaviour, data } }: RootState) => ({
  performHttp: behaviour.performHttp,
  data,
}))(Profile);
