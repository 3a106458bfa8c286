import { Component } from 'react';

import type { WebViewState } from '@/core/platform/webView';
import { refreshMember } from '@/core/services/refreshMember';
import { ActionPopup } from '@/ui/kit/dialogs/ActionPopup';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import { replaceFlow } from '@/ui/kit/screen/replaceFlow';
import type { EnhancedScreenProps, GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { BrowserScreen } from '@/ui/widgets/screens/BrowserScreen';

import { isPaymentFinished } from './isPaymentFinished';

interface Props extends EnhancedScreenProps {
  url: string;
  navigation: ScreenNavigation;
}

/**
 * Shows the page of the payment gateway for one order. When the member leaves this page, the list of their orders opens,
 * even if the order wasn't paid.
 */
class PaymentWebView extends Component<Props, { isConfirmVisible: boolean }> {
  state = { isConfirmVisible: false };

  _isFinished = false;

  _end = () => {
    if (this._isFinished) return;
    this._isFinished = true;
    refreshMember();
    replaceFlow(this.props, { name: 'ProfileScreen' }, { name: 'SettingScreen' }, { name: 'PaymentHistory' });
  };

  _onPage = ({ url }: WebViewState) => {
    if (isPaymentFinished(url)) this._end();
  };

  _showConfirm = () => this.setState({ isConfirmVisible: true });

  _stay = () => this.setState({ isConfirmVisible: false });

  _leave = () => this.setState({ isConfirmVisible: false }, this._end);

  render() {
    const { url, navigateBack, navigateTo } = this.props;
    return (
      <>
        <BackGuard onBack={this._showConfirm} />
        <BrowserScreen
          isPayment
          title="Pembayaran"
          url={url}
          backHandler={this._showConfirm}
          onNavigationStateChange={this._onPage}
          navigateBack={navigateBack}
          navigateTo={navigateTo}
        />
        <ActionPopup
          visible={this.state.isConfirmVisible}
          title="Pembayaran Belum Selesai"
          subtitle="Yakin kamu ingin keluar dari halaman ini? Proses Pembayaran belum selesai"
          primary={{ text: 'Lanjutkan Pembayaran', onPress: this._stay }}
          secondary={{ text: 'Keluar', onPress: this._leave }}
        />
      </>
    );
  }
}

const mapParams = (getParam: GetParam<'PaymentWebView'>) => ({ url: getParam('url', '') });

export default _enhancedNavigation(PaymentWebView, mapParams);
