import { Component } from 'react';

import type { UserRecord } from '@/core/api/records/userRecord';
import { AppConfig } from '@/core/platform/appConfig';
import type { WebViewState } from '@/core/platform/webView';
import { openWallet } from '@/core/services/opening/openOtherApp';
import { refreshMember } from '@/core/services/refreshMember';
import type { Purchase } from '@/core/services/routes/membership';
import { paymentDispatcher } from '@/core/store/payment';
import { appStore } from '@/core/store/store';
import { Container } from '@/ui/kit/screen/Container';
import { WebPageView } from '@/ui/widgets/screens/WebPageView';

import { isPaid, isPaymentFinished } from './isPaymentFinished';

interface Props {
  purchase: Purchase | undefined;
  phone: string | undefined;
  paymentType: 'premium_user' | 'promote_artist';
  /** Only set for memberships. */
  paymentStatus?: string;
  userData: UserRecord;
  onBack: () => void;
  /**
   * Called when the member has finished the checkout. By then, the app has already started to load the member's record again.
   * `hasPaid` is false if the member still has to transfer the money.
   */
  onFinish: (hasPaid: boolean) => void;
}

/**
 * Returns the URL of the checkout page. This URL contains the member's name, e-mail address and phone number. So open it
 * only in the web view, and never log it.
 */
function paymentUrl({ purchase, phone, paymentType, paymentStatus, userData }: Props): string {
  const fields = {
    id_user: userData.id_user,
    quantity: purchase?.quantity,
    voucher_code: purchase?.voucher_code,
    full_name: userData.full_name,
    email: userData.email,
    phone,
    type: purchase?.type,
    payment_type: paymentType,
    ...(paymentStatus !== undefined && { payment_status: paymentStatus }),
    source_from: appStore.getState().payment.paymentSource,
  };
  const query = Object.entries(fields).map(([name, value]) => `${name}=${encodeURIComponent(value ?? '')}`);
  return `${AppConfig.webUrl}/payment/vtweb/vtweb_checkout?${query.join('&')}`;
}

/** Shows the checkout page of the website. From there, the member continues to the payment gateway. */
export class CheckoutPage extends Component<Props> {
  _url = paymentUrl(this.props);
  _isFinished = false;

  _onPage = ({ url }: WebViewState) => {
    if (this._isFinished || !isPaymentFinished(url)) return;
    this._isFinished = true;
    appStore.dispatch(paymentDispatcher.paymentSourceClear());
    refreshMember();
    this.props.onFinish(isPaid(url));
  };

  render() {
    return (
      <Container title="Premium Membership" onBack={this.props.onBack}>
        <WebPageView isPayment url={this._url} onNavigationStateChange={this._onPage} onOtherApp={openWallet} />
      </Container>
    );
  }
}
