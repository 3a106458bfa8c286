import { Component } from 'react';
import type { ReactElement } from 'react';

import { NavigationService } from '@/core/services/navigationService';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import type { AuthRoute, RouteName, RouteParams } from '@/core/services/routeParams';
import { WP30 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps, GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';

import { LegacyPage } from './legacy/LegacyPage';

const SUCCESS = require('@/assets/icons/successWhite.png');

interface Props extends EnhancedScreenProps {
  title: string;
  message: string;
  buttonText: string;
  linking: string;
  toScreen: RouteName | '';
  toScreenParams: RouteParams[RouteName];
  toReset: AuthRoute | '';
  isBack: boolean;
  iconHeader: ReactElement | null;
  navigation?: ScreenNavigation;
}

/** A full-screen message about the result of an action, with one button. */
class MessageScreen extends Component<Props> {
  _press = () => {
    const { linking, toScreen, toScreenParams, toReset, navigation, navigateTo, resetNavigation, navigateBack } = this.props;
    if (linking) NavigateToInternalBrowser({ url: linking });
    else if (toScreen && navigation?.getState().routeNames.includes(toScreen)) navigateTo(toScreen, toScreenParams);
    // If `toScreen` isn't part of the sign-in flow, `navigateTo` can't open it. So use `NavigationService`, which closes the
    // sign-in flow and opens `toScreen` in the explore tab.
    else if (toScreen) NavigationService.navigate(toScreen, toScreenParams);
    else if (toReset) resetNavigation(toReset);
    else navigateBack();
  };

  render() {
    const { title, message, buttonText, iconHeader, isBack, isLoading, navigateBack } = this.props;
    return (
      <LegacyPage
        picture={iconHeader ?? <Image centered source={SUCCESS} size={WP30} />}
        title={title}
        text={message}
        isLoading={isLoading}
        onBack={isBack ? navigateBack : undefined}
        action={{ text: buttonText, onPress: this._press }}
      />
    );
  }
}

export default _enhancedNavigation(
  MessageScreen,
  (getParam: GetParam<'MessageScreen'>) => ({
    title: getParam('title', ''),
    message: getParam('message', ''),
    buttonText: getParam('buttonText', 'Continue'),
    linking: getParam('linking', ''),
    toScreen: getParam('toScreen', ''),
    toScreenParams: getParam('toScreenParams', {}),
    toReset: getParam('toReset', ''),
    isBack: getParam('isBack', false),
    iconHeader: getParam('iconHeader', null),
  }),
  true,
);
