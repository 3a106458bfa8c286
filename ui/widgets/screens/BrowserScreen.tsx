import { createRef, PureComponent } from 'react';

import type { WebView, WebViewState } from '@/core/platform/webView';
import { openExternally } from '@/core/services/opening/openExternally';
import { openContact, openWallet } from '@/core/services/opening/openOtherApp';
import type { BrowserParams } from '@/core/services/routes/widgetScreens';
import { getYoutubeId } from '@/core/util/getYoutubeId';
import { toWebUrl } from '@/core/util/isWebUrl';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { Container } from '@/ui/kit/screen/Container';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';

import { WebPageView } from './WebPageView';

interface Props extends BrowserParams, Pick<EnhancedScreenProps, 'navigateTo' | 'navigateBack'> {
  /**
   * Called when the member presses the header's back button. The screen then doesn't close by itself, so that this function
   * can first ask for confirmation.
   */
  backHandler?: () => void;
  /** True for a payment page. It may open the apps of wallets. Other pages may only open WhatsApp, the phone and the mail app. */
  isPayment?: boolean;
}

/** A screen can't be replaced until its opening animation has finished. */
const TRANSITION_MS = 250;
/** If the payment gateway has shown no form after this time, its page opens in the system's browser. */
const GATEWAY_TIMEOUT_MS = 4000;

/**
 * Shows a web page inside the app. YouTube videos open in their own screen, and pages that can't be shown open in the
 * system's browser.
 */
export class BrowserScreen extends PureComponent<Props> {
  _url = toWebUrl(this.props.url);
  _page = createRef<WebView>();
  _hasLeft = false;
  _canGoBack = false;
  /** Whether the current page belongs to Midtrans, the payment gateway. */
  _isMidtrans = false;
  /** Whether the payment gateway has already shown its form or a later page. */
  _isGatewayLoaded = false;
  _timers: ReturnType<typeof setTimeout>[] = [];

  componentDidMount() {
    const youtubeId = getYoutubeId(this.props.url);
    if (youtubeId) this._timers.push(setTimeout(() => this._openVideo(youtubeId), TRANSITION_MS));
    this._timers.push(setTimeout(this._checkMidtransIsCorrect, GATEWAY_TIMEOUT_MS));
  }

  componentWillUnmount() {
    this._timers.forEach(clearTimeout);
  }

  /**
   * Closes this screen. Does nothing and returns false if the screen is already closing, because going back twice would also
   * close the screen below. This can happen if the member presses the back button just before a timer closes the screen.
   */
  _leave(): boolean {
    if (this._hasLeft) return false;
    this._hasLeft = true;
    this.props.navigateBack();
    return true;
  }

  _openVideo(youtubeId: string) {
    if (this._hasLeft) return;
    this._hasLeft = true;
    this.props.navigateTo('YoutubePreviewScreen', { youtubeId }, 'replace');
  }

  _openExternally = () => {
    if (this._leave()) void openExternally(this._url);
  };

  _checkMidtransIsCorrect = () => {
    if (this._isMidtrans && !this._isGatewayLoaded) this._openExternally();
  };

  _onBackPress = () => {
    const { backHandler, handleBack } = this.props;
    if (backHandler) backHandler();
    else if (handleBack && this._canGoBack) this._page.current?.goBack();
    else this._leave();
  };

  _onNavigationStateChange = (state: WebViewState) => {
    this._canGoBack = state.canGoBack;
    this.props.onNavigationStateChange?.(state);
    this._isMidtrans = state.url.includes('/vtweb/');
    this._isGatewayLoaded ||= this._isMidtrans && /#\/\w/.test(state.url);
  };

  _renderHeader = () => (
    <HeaderNormal centered shadow text={this.props.title} textSize="slight" iconLeftOnPress={this._onBackPress} />
  );

  render() {
    if (!this._url) {
      return (
        <Container renderHeader={this._renderHeader}>
          <EmptyV3 title="Halaman tidak ditemukan" message="Alamat halaman ini tidak bisa dibuka." />
        </Container>
      );
    }
    const { handleBack, isPayment, onLoadEnd, onLoadStart } = this.props;
    return (
      <Container renderHeader={this._renderHeader}>
        {handleBack && <BackGuard isSwipeEnabled onBack={this._onBackPress} />}
        <WebPageView
          innerRef={this._page}
          url={this._url}
          onLoadStart={onLoadStart}
          onLoadEnd={onLoadEnd}
          onError={this._openExternally}
          onNavigationStateChange={this._onNavigationStateChange}
          isPayment={isPayment}
          onOtherApp={isPayment ? openWallet : openContact}
        />
      </Container>
    );
  }
}
