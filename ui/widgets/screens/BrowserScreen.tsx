import { createRef, PureComponent } from 'react';

import { onBackButton } from '@/core/platform/backButton';
import type { WebView, WebViewState } from '@/core/platform/webView';
import { openExternally } from '@/core/services/opening/openExternally';
import type { BrowserParams } from '@/core/services/routes/widgetRoutes';
import { getYoutubeId } from '@/core/util/getYoutubeId';
import { toWebUrl } from '@/core/util/isWebUrl';
import { isAndroid } from '@/core/util/system';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { Container } from '@/ui/kit/screen/Container';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';

import { LoadingPage } from './LoadingPage';

interface Props extends BrowserParams, Pick<EnhancedScreenProps, 'navigateTo' | 'navigateBack'> {
  /** In place of leaving, for a screen that asks first. */
  backHandler?: () => void;
  onOtherApp?: (url: string) => void;
}

/** A screen can't be replaced before it has arrived. */
const TRANSITION_MS = 250;
const GATEWAY_TIMEOUT_MS = 4000;

/** The web inside the app: a page under a header. Videos go to their player, and what can't be shown to the system's browser. */
export class BrowserScreen extends PureComponent<Props> {
  _url = toWebUrl(this.props.url);
  _page = createRef<WebView>();
  _hasLeft = false;
  _canGoBack = false;
  /** A page of the payment gateway. */
  _isMidtrans = false;
  /** One that has shown its form, or whatever comes after it. */
  _isGatewayLoaded = false;
  _timers: ReturnType<typeof setTimeout>[] = [];
  _unsubscribeBack?: () => void;

  componentDidMount() {
    const youtubeId = getYoutubeId(this.props.url);
    if (youtubeId) this._timers.push(setTimeout(() => this._openVideo(youtubeId), TRANSITION_MS));
    if (this.props.handleBack && isAndroid) this._unsubscribeBack = onBackButton(this._onBackPress);
    this._timers.push(setTimeout(this._checkMidtransIsCorrect, GATEWAY_TIMEOUT_MS));
  }

  componentWillUnmount() {
    this._timers.forEach(clearTimeout);
    this._unsubscribeBack?.();
  }

  /** A timer, an error and a finger can all want to leave; a second step back would take the screen below too. */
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

  _onBackPress = (): boolean => {
    const { backHandler, handleBack } = this.props;
    if (backHandler) backHandler();
    else if (handleBack && this._canGoBack) this._page.current?.goBack();
    else this._leave();
    return true;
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
    const { onLoadEnd, onLoadStart, onOtherApp } = this.props;
    return (
      <Container renderHeader={this._renderHeader}>
        <LoadingPage
          innerRef={this._page}
          url={this._url}
          onLoadStart={onLoadStart}
          onLoadEnd={onLoadEnd}
          onError={this._openExternally}
          onNavigationStateChange={this._onNavigationStateChange}
          onOtherApp={onOtherApp}
        />
      </Container>
    );
  }
}
