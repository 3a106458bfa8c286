import type { BrowserParams } from '@/core/services/routeParams';
import { _enhancedNavigation } from '@/ui/kit/enhancedNavigation';
import type { GetParam } from '@/ui/kit/screenProps';

import { BrowserScreen } from '../BrowserScreen';

const mapParams = (getParam: GetParam): BrowserParams => ({
  url: getParam('url', ''),
  title: getParam('title', ''),
  handleBack: getParam('handleBack', false),
  onNavigationStateChange: getParam<BrowserParams['onNavigationStateChange']>('onNavigationStateChange', undefined),
  onLoadStart: getParam<BrowserParams['onLoadStart']>('onLoadStart', undefined),
  onLoadEnd: getParam<BrowserParams['onLoadEnd']>('onLoadEnd', undefined),
});

export default _enhancedNavigation(BrowserScreen, mapParams);
