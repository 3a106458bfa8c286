import type { BrowserParams } from '@/core/services/routes/widgetScreens';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { GetParam } from '@/ui/kit/screen/screenProps';

import { BrowserScreen } from './BrowserScreen';

const mapParams = (getParam: GetParam<'BrowserScreenNoTab'>): BrowserParams => ({
  url: getParam('url', ''),
  title: getParam('title', ''),
  handleBack: getParam('handleBack', false),
  onNavigationStateChange: getParam('onNavigationStateChange', undefined),
  onLoadStart: getParam('onLoadStart', undefined),
  onLoadEnd: getParam('onLoadEnd', undefined),
});

export default _enhancedNavigation(BrowserScreen, mapParams);
