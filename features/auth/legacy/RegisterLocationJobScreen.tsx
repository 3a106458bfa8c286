import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { postRegisterStep1_v2, getDetailReferralCode } from '@/core/api/endpoints/auth';
import { outcomeOf } from '@/core/api/envelope';
import { readMemberLocation } from '@/core/api/records/userRecord';
import type { Job, MemberLocation } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { authDispatcher } from '@/core/store/auth';
import { appStore } from '@/core/store/store';
import {
  LIGHT_TEAL,
  LIPSTICK,
  LIPSTICK_LIGHT,
  ORANGE_BRIGHT,
  PALE_BLUE_TWO,
  RED_GOOGLE,
  SHIP_GREY,
  TEAL,
  WHITE,
} from '@/core/util/colors';
import { WP1, WP2, WP3, WP4 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { SelectField } from '@/ui/kit/fields/SelectField';
import { Icon } from '@/ui/kit/pictures/Icon';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { LiveRegion } from '@/ui/kit/texts/LiveRegion';
import { Text } from '@/ui/kit/texts/Text';
import { FurtherJobs } from '@/ui/widgets/pickers/FurtherJobs';
import { InputModal } from '@/ui/widgets/pickers/InputModal';
import { JobFields } from '@/ui/widgets/pickers/JobFields';
import { CITY_SOURCE } from '@/ui/widgets/pickers/pickSources';

import { LegacyPage } from './LegacyPage';

const mapParams = (getParam: GetParam<'RegisterLocationJobScreen'>) => ({ initialLoaded: getParam('initialLoaded', false) });

type Params = ReturnType<typeof mapParams>;

interface State {
  city?: MemberLocation;
  headline: Job;
  otherJobs: readonly Job[];
  referral_code: string;
  /** Whether the entered referral code is valid. Empty until this code has been checked. */
  isValidCode: 'valid' | 'invalid' | '';
}

const NO_JOB: Job = { job_title: '', company_name: '' };
const BANNERS = {
  valid: { icon: 'check-circle', color: TEAL, backgroundColor: LIGHT_TEAL },
  invalid: { icon: 'close-circle', color: LIPSTICK, backgroundColor: LIPSTICK_LIGHT },
} as const;

/**
 * Step 1 of an older registration (version 2): the member's city and jobs. `RegisterPersonalScreen` has already created the
 * account.
 */
class RegisterLocationJobScreen extends Component<MemberScreenProps & Params, State> {
  state: State = { headline: NO_JOB, otherJobs: [], referral_code: '', isValidCode: '' };

  _checkCode = async () => {
    const { isUnmounted, setLoading } = this.props;
    setLoading(true);
    const outcome = outcomeOf(await sendRequest(getDetailReferralCode, { referral_code: this.state.referral_code }));
    if (isUnmounted()) return;
    setLoading(false);
    if (outcome === 'none') alertMessage();
    else this.setState({ isValidCode: outcome === 'accepted' ? 'valid' : 'invalid' });
  };

  _next = async () => {
    const { userData, navigateTo } = this.props;
    const { city, headline, otherJobs, referral_code } = this.state;
    if (!city) return;
    const response = await sendForm(this.props, postRegisterStep1_v2, {
      id_user: userData.id_user,
      id_city: city.id_city,
      ...headline,
      another_company_name: otherJobs.map(({ company_name: name }) => name),
      another_job_title: otherJobs.map(({ job_title: title }) => title),
      referral_code,
    });
    if (!response) return;
    const { job_title, company_name: company } = headline;
    const { id_city } = city;
    appStore.dispatch(
      authDispatcher.setUserDetail({ ...this.props.userData, location: city, id_city, job_title, company, job: otherJobs }),
    );
    navigateTo('RegisterPhotoScreen');
  };

  _renderCity() {
    const name = this.state.city?.city_name ?? '';
    return (
      <InputModal
        asObject
        triggerComponent={<SelectField labelv2="Where do you live?" value={name} placeholder="Ex: Jakarta" />}
        header="Select City"
        placeholder="Search city here..."
        {...CITY_SOURCE}
        createNew={false}
        selected={name}
        onChange={(pick) => {
          const city = readMemberLocation(pick);
          this.setState({ city: city.id_city ? city : undefined });
        }}
      />
    );
  }

  _renderReferral() {
    const { referral_code: code, isValidCode } = this.state;
    const banner = isValidCode ? BANNERS[isValidCode] : undefined;
    return (
      <View style={styles.referral}>
        <View style={styles.code}>
          <InputTextLight
            bordered
            size="mini"
            labelv2="Add referral code (optional)"
            value={code}
            onChangeText={(text) => this.setState({ referral_code: text, isValidCode: '' })}
            style={styles.codeField}
          />
          <ButtonV2
            text="Check"
            textColor={WHITE}
            color={TEAL}
            disabled={!code}
            style={styles.check}
            onPress={() => void this._checkCode()}
          />
        </View>
        {banner && (
          <LiveRegion style={[styles.banner, { backgroundColor: banner.backgroundColor }]}>
            <Icon centered name={banner.icon} size="mini" color={banner.color} />
            <Text size="xmini" weight={500} color={banner.color}>
              {`Your code is ${isValidCode}`}
            </Text>
          </LiveRegion>
        )}
      </View>
    );
  }

  render() {
    const { initialLoaded, isLoading } = this.props;
    const { city, headline, otherJobs } = this.state;
    return (
      <LegacyPage
        variant="plain"
        step={1}
        header="SIGN YOURSELF UP!"
        blocksBack={initialLoaded}
        isLoading={isLoading}
        action={{ text: 'Next', isEnabled: Boolean(city && headline.job_title && headline.company_name), onPress: this._next }}
      >
        {this._renderCity()}
        <Text size="mini" color={SHIP_GREY}>
          What are you doing in music industry?
        </Text>
        <Text size="xmini" color={RED_GOOGLE} style={styles.headline}>
          Headline
        </Text>
        <View style={styles.box}>
          <JobFields value={headline} onChange={(job) => this.setState({ headline: job })} />
          <IconTextLink
            text="Add another job"
            icon="plus-circle-outline"
            color={ORANGE_BRIGHT}
            style={styles.add}
            onPress={() => this.setState({ otherJobs: [...otherJobs, NO_JOB] })}
          />
        </View>
        <FurtherJobs jobs={otherJobs} onChange={(jobs) => this.setState({ otherJobs: jobs })} />
        {this._renderReferral()}
      </LegacyPage>
    );
  }
}

export default memberScreen<MemberScreenProps & Params, Params>(RegisterLocationJobScreen, mapParams);

const styles = StyleSheet.create({
  headline: { marginTop: WP3, marginBottom: WP1 },
  box: { paddingTop: WP4, paddingHorizontal: WP4, borderWidth: 1, borderColor: PALE_BLUE_TWO, borderRadius: 7 },
  add: { alignSelf: 'center', minHeight: 44 },
  referral: { marginTop: WP4 },
  code: { flexDirection: 'row', alignItems: 'flex-end', gap: WP3 },
  codeField: { flex: 1, width: undefined, marginBottom: 0 },
  check: { borderRadius: 6 },
  banner: { flexDirection: 'row', gap: WP2, marginTop: WP3, padding: WP3, borderRadius: 6 },
});
