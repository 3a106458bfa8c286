import { Component } from 'react';
import { connect } from 'react-redux';

import { getProfileDetail } from '@/core/api/endpoints/profile';
import { isAccepted, outcomeOf } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { alert } from '@/core/platform/alert';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { STANDARD_ALERT } from '@/core/services/alerts/standardAlert';
import { KEY_REGISTRATION_DATA } from '@/core/storage/keys';
import { removeLocalStorage } from '@/core/storage/localStorage';
import type { RegisterState } from '@/core/store/register';
import type { RootState } from '@/core/store/rootReducer';
import { appStore } from '@/core/store/store';
import { PALE_WHITE } from '@/core/util/colors';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { Container } from '@/ui/kit/screen/Container';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { SlidingPages } from '@/ui/kit/tabs/SlidingPages';
import { SplashView } from '@/ui/widgets/SplashPicture';

import { authStyles } from '../authStyles';
import { finishSignIn } from '../finishSignIn';
import { KeyboardStateSync } from '../KeyboardStateSync';
import { pollEmailVerification } from '../pollEmailVerification';

import { ProgressBars } from './ProgressBars';
import { RegisterV3Category } from './RegisterV3Category';
import { RegisterV3CreateAccount } from './RegisterV3CreateAccount';
import { RegisterV3Interest } from './RegisterV3Interest';
import { RegisterV3Profession } from './RegisterV3Profession';
import { RegisterV3Profile } from './RegisterV3Profile';
import { RegisterV3VerifyEmail } from './RegisterV3VerifyEmail';
import { RegisterV3Welcome } from './RegisterV3Welcome';
import { registrationData, resetData, setData, setFocus, setPerformHttp, setStep } from './registration';
import { hasProfession, STEP, stepBefore, titleOf } from './steps';

const PAGES = [
  RegisterV3CreateAccount,
  RegisterV3VerifyEmail,
  RegisterV3Profile,
  RegisterV3Category,
  RegisterV3Profession,
  RegisterV3Interest,
  RegisterV3Welcome,
];

const renderPage = (index: number) => {
  const Page = PAGES[index];
  return Page && <Page />;
};

const POLL_INTERVAL_MS = 7500;
const SPLASH_MS = 1000;

interface Props extends EnhancedScreenProps, Pick<RegisterState['behaviour'], 'step' | 'performHttp'> {
  profile_type: string | null;
}

interface State {
  isFinishing: boolean;
}

/**
 * The registration of new members, version 3. Older versions are in `features/auth/legacy`. The pages write the member's
 * input into the Redux store. To open another page, they change `step` in the store.
 */
class RegisterV3 extends Component<Props, State> {
  state: State = { isFinishing: false };

  componentDidMount() {
    this.props.addCleanups(
      pollEmailVerification({
        intervalMs: POLL_INTERVAL_MS,
        getId: () => (this.props.step === STEP.verification ? registrationData().id_user : null),
        onVerified: () => setStep(STEP.profile),
      }),
    );
    // If the app was closed during a request, the saved state still says that this request is running. Without this reset,
    // buttons would stay disabled.
    setPerformHttp(false);
    setStep(Math.max(this.props.step, STEP.account));
    setFocus(true);
    this._correctStep();
  }

  componentDidUpdate({ step, profile_type }: Props) {
    if (step !== this.props.step || profile_type !== this.props.profile_type) this._correctStep();
  }

  componentWillUnmount() {
    setFocus(false);
  }

  _correctStep() {
    const {
      data: { id_user, profile_type },
      behaviour: { step },
    } = appStore.getState().register;
    if (this.state.isFinishing) return;
    if (step < STEP.account) this.props.navigateBack();
    else if (step > STEP.verification && !id_user) setStep(STEP.account);
    else if (step === STEP.profession && !hasProfession(profile_type)) setStep(STEP.category);
    else if (step > STEP.welcome) this.setState({ isFinishing: true }, this._finish);
  }

  _clearRegistration() {
    resetData();
    // If the data stayed on the phone, the next start of the app would continue this registration.
    removeLocalStorage([KEY_REGISTRATION_DATA]).catch(ErrorReporter.notify);
  }

  handleBackButton = () => {
    const { step, profile_type, performHttp, navigateBack } = this.props;
    // Don't leave this page while a request is running, because its response may open the next page.
    if (performHttp) return;
    if (step <= STEP.account) {
      navigateBack();
    } else if (step === STEP.verification || (step === STEP.profile && !profile_type)) {
      this._clearRegistration();
    } else if (step === STEP.profile) {
      setData({ profile_type: null });
    } else if (step < STEP.welcome) {
      setStep(stepBefore(step, profile_type));
    }
  };

  _finish = async () => {
    const { id_user } = registrationData();
    const splash = new Promise((resolve) => setTimeout(resolve, SPLASH_MS));
    const [response] = await Promise.all([id_user ? sendRequest(getProfileDetail, { id_user }) : undefined, splash]);
    if (response && isAccepted(response) && response.result.id_user) {
      // While `focused` is true, every change of the registration is saved on the phone. Turn this off, because otherwise a
      // change could save the data again after `finishSignIn` has deleted it.
      setFocus(false);
      await finishSignIn(response.result, this.props);
      // A successful sign-in also resets the registration, so `step` is 0. If it isn't 0, the sign-in has failed. The member
      // then returns to the last page of the registration.
      if (appStore.getState().register.behaviour.step === 0) return;
      setFocus(true);
    } else if (response && outcomeOf(response) === 'refused') {
      // The service no longer accepts this account, for example because it was deleted. So discard the registration and open
      // the sign-in.
      setFocus(false);
      this._clearRegistration();
      this.props.navigateTo('LoginScreen', undefined, 'popTo');
      alertMessage(null, response.message);
      return;
    } else {
      const _retry = () => setStep(STEP.finish);
      alert(STANDARD_ALERT.title, STANDARD_ALERT.text, [{ text: 'Tutup' }, { text: 'Coba lagi', onPress: _retry }]);
    }
    setStep(STEP.welcome);
    this.setState({ isFinishing: false });
  };

  render() {
    if (this.state.isFinishing) {
      return (
        <Container noStatusBarPadding>
          <BackGuard />
          <SplashView />
        </Container>
      );
    }
    const { step, profile_type, performHttp } = this.props;
    const page = Math.min(Math.max(step, STEP.account), STEP.welcome);
    return (
      <Container
        colors={[PALE_WHITE, PALE_WHITE]}
        renderHeader={() => (
          <HeaderNormal
            centered
            shadow
            text={titleOf(step, profile_type)}
            textSize="slight"
            wrapperStyle={authStyles.headerNormal}
            // The last page has no back button. Without the extra padding, its header would be smaller than on other pages.
            iconLeft={step === STEP.welcome ? '' : undefined}
            withExtraPadding={step === STEP.welcome}
            iconLeftOnPress={this.handleBackButton}
          />
        )}
      >
        <BackGuard onBack={this.handleBackButton} />
        <KeyboardStateSync />
        <ProgressBars step={page} isSending={performHttp} />
        <SlidingPages isEager index={page - 1} count={PAGES.length} renderPage={renderPage} />
      </Container>
    );
  }
}

export default connect(({ register: { behaviour, data } }: RootState) => ({
  step: behaviour.step,
  performHttp: behaviour.performHttp,
  profile_type: data.profile_type,
}))(_enhancedNavigation(RegisterV3));
