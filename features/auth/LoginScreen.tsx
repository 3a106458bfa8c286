import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getProfileDetail } from '@/core/api/endpoints/profile';
import { isAccepted } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { UserRecord } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { appStore } from '@/core/store/store';
import { GREY_DISABLE, PALE_LIGHT_BLUE_TWO, REDDISH, REDDISH_LIGHT, WHITE } from '@/core/util/colors';
import { HP30, HP4 } from '@/core/util/sizes';
import { windowWidth } from '@/core/util/window';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import { PageScroll } from '@/ui/kit/screen/PageScroll';
import type { EnhancedScreenProps, GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { continueSignIn } from './continueSignIn';
import { LoginButton } from './LoginButton';
import { PROVIDERS } from './providers';
import type { Provider } from './providers';
import { QuestionLink } from './QuestionLink';

const LOGO = require('@/assets/images/velumoLogo.png');
const PEOPLE = require('@/assets/images/welcome.png');

interface Props extends EnhancedScreenProps {
  forceReload: boolean;
  navigation?: ScreenNavigation;
}

/** The screen on which a guest chooses how to sign in. */
class LoginScreen extends Component<Props> {
  /**
   * Aborted when the member leaves this screen. The result of the sign-in is then ignored. `undefined` while no sign-in is
   * running.
   */
  _runningSignIn?: AbortController;
  _unsubscribeBlur?: () => void;

  componentDidMount() {
    this._unsubscribeBlur = this.props.navigation?.addListener('blur', this._endSignIn);
    // If an unfinished registration was saved on the phone, continue it. The back button then returns to this screen.
    if (appStore.getState().register.data.id_user) this.props.navigateTo('RegisterV3');
  }

  componentWillUnmount() {
    this._unsubscribeBlur?.();
    this._endSignIn();
  }

  _endSignIn = () => {
    this._runningSignIn?.abort();
    this._runningSignIn = undefined;
  };

  _signIn = async ({ signIn, postIdentity }: Provider) => {
    if (this._runningSignIn) return;
    const { signal } = (this._runningSignIn = new AbortController());
    const hasLeft = () => signal.aborted;
    try {
      const identity = await signIn();
      // If the member has left this screen in the meantime, don't create an account.
      const response = identity && !hasLeft() ? await sendRequest(postIdentity, identity) : null;
      if (response && !hasLeft()) await this._handleSocialSignin(response, hasLeft);
    } catch (error) {
      ErrorReporter.notify(error);
      if (!hasLeft()) alertMessage();
    }
    if (!hasLeft()) this._endSignIn();
  };

  _handleSocialSignin = async (response: ApiResult<UserRecord>, hasLeft: () => boolean) => {
    const id_user = isAccepted(response) && response.result.id_user;
    const member = id_user ? await sendRequest(getProfileDetail, { id_user }) : response;
    if (hasLeft()) return;
    await continueSignIn(
      member,
      { ...this.props, isUnmounted: hasLeft },
      { isByEmail: false, next: this.props.forceReload ? 'LoadingScreen' : 'LoadingModalScreen' },
    );
  };

  _openEmail = () => this.props.navigateTo('LoginEmailScreen');

  _openRegistration = () => this.props.navigateTo('RegisterV3');

  render() {
    return (
      <Container colors={[REDDISH_LIGHT, WHITE]}>
        <PageScroll contentContainerStyle={styles.page} bounces={false} showsVerticalScrollIndicator={false}>
          <Image source={PEOPLE} size={PEOPLE_WIDTH} aspectRatio={1.2} style={styles.people} />
          <View style={styles.card}>
            <Image source={LOGO} size={140} aspectRatio={4} style={styles.logo} accessibilityLabel="Velumo" />
            {PROVIDERS.map((provider) => (
              <LoginButton
                key={provider.name}
                text={`Continue with ${provider.name}`}
                color={provider.color}
                icon={provider.icon}
                iconType={provider.iconType}
                onPress={() => void this._signIn(provider)}
              />
            ))}
            <View style={styles.or}>
              <View style={styles.line} />
              <Text size="tiny" color={GREY_DISABLE} style={styles.orText}>
                OR
              </Text>
              <View style={styles.line} />
            </View>
            <LoginButton outlined text="Login with Email" color={REDDISH} onPress={this._openEmail} />
          </View>
          <QuestionLink question="Belum punya akun?" link="Daftar disini" style={styles.link} onPress={this._openRegistration} />
          <Touchable opacity={0.6} style={styles.link} onPress={this.props.navigateBack}>
            <Text centered size="xmini" weight={400} color={GREY_DISABLE}>
              Skip untuk sekarang
            </Text>
          </Touchable>
        </PageScroll>
      </Container>
    );
  }
}

const PEOPLE_WIDTH = Math.min(HP30 * 1.2, windowWidth * 0.7);

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: HP4 / 2 },
  // The card covers the lower edge of the picture.
  people: { marginBottom: -PEOPLE_WIDTH * 0.07 },
  card: {
    width: windowWidth >= 360 ? 332 : windowWidth - 25,
    alignItems: 'center',
    paddingTop: 20,
    paddingBottom: 10,
    borderRadius: 16,
    backgroundColor: WHITE,
    ...StyleSheet.flatten(SHADOW_STYLE.shadowSoft),
  },
  logo: { marginBottom: 18 },
  or: { flexDirection: 'row', alignItems: 'center', width: '82%', marginBottom: 10 },
  orText: { marginHorizontal: 12 },
  line: { flex: 1, height: 1, backgroundColor: PALE_LIGHT_BLUE_TWO },
  link: { width: windowWidth, minHeight: 44, justifyContent: 'center' },
});

export default _enhancedNavigation(LoginScreen, (getParam: GetParam<'LoginScreen'>) => ({
  forceReload: getParam('forceReload', false),
}));
