import { Component } from 'react';

import { NavigationService } from '@/core/services/navigationService';
import type { FinishScreenParams } from '@/core/services/routes/widgetScreens';
import { appStore } from '@/core/store/store';
import { TOMATO } from '@/core/util/colors';
import { WP20 } from '@/core/util/sizes';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { replaceFlow } from '@/ui/kit/screen/replaceFlow';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';

import { CheckoutPage } from '../CheckoutPage';
import { onlyOnAndroid } from '../onlyOnAndroid';
import { reportMissingSource } from '../premiumLog';

import { isMaestro } from './packageNames';

const mapParams = (getParam: GetParam<'PromoteUser4'>) => ({ purchase: getParam('artistData', undefined) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params & { navigation: ScreenNavigation };

const WELCOME: Partial<FinishScreenParams> = {
  title: 'Welcome to the Club!',
  message: 'We already receive your payment. Take your seat and coffee, Let our team preparing the best for you in 1 x 24 hours.',
  centered: true,
  image: require('@/assets/images/premiumComplete.png'),
  imageAspectRatio: 1.015228426395939,
  paddingHorizontal: WP20,
  buttonText: 'Go to Profile',
  buttonColor: TOMATO,
  buttonBottom: false,
  buttonAction: () => NavigationService.navigationRef.goBack(),
};

/** Step 4 of the older membership purchase: the payment. */
class PromoteUser4 extends Component<Props> {
  componentDidMount() {
    if (!appStore.getState().payment.paymentSource) reportMissingSource();
  }

  /** Returns the welcome message for the Maestro package, which includes a voucher for a live session. */
  _welcomeMaestro(): Partial<FinishScreenParams> {
    return {
      ...WELCOME,
      message: 'Welcome to the club, Maestro!\nJoin a Velumo Connect session with your Voucher.',
      image: require('@/assets/images/maestroShieldSuccessPayment02.png'),
      imageAspectRatio: 1.2061855670103092,
      buttonText: 'Check My Voucher',
      buttonAction: () => replaceFlow(this.props, { name: 'ProfileScreen' }, { name: 'VoucherListScreen' }),
    };
  }

  _onFinish = (hasPaid: boolean) => {
    const { purchase } = this.props;
    if (!hasPaid) {
      // Open the list of orders, because it shows until when the member has to pay.
      replaceFlow(this.props, { name: 'PaymentHistory' });
      return;
    }
    replaceFlow(this.props, { name: 'FinishScreen', params: isMaestro(purchase?.type ?? '') ? this._welcomeMaestro() : WELCOME });
  };

  render() {
    const { purchase, userData, navigateBack } = this.props;
    return (
      <CheckoutPage
        purchase={purchase}
        phone={userData.phone}
        paymentType="premium_user"
        paymentStatus={purchase?.paymentStatus ?? 'new'}
        userData={userData}
        onBack={navigateBack}
        onFinish={this._onFinish}
      />
    );
  }
}

export default onlyOnAndroid(memberScreen<Props, Params>(PromoteUser4, mapParams));
