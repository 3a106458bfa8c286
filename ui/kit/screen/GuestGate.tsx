import { Component } from 'react';

import { Container } from './Container';
import { _enhancedNavigation } from './enhancedNavigation';
import type { EnhancedScreenProps, ScreenNavigation } from './screenProps';

interface Props extends EnhancedScreenProps {
  navigation: ScreenNavigation;
}

class Gate extends Component<Props> {
  /** True from the moment when this component opens the sign-in until the guest comes back from there. */
  _isSigningIn = false;

  componentDidMount() {
    const { isInFront, onRefocus, addCleanups } = this.props;
    // Open the sign-in only after the navigator has opened this screen completely, for two reasons:
    // - Until then, the previous screen counts as focused. It would handle the back button even while the sign-in is visible.
    // - A sign-out mounts all open screens again before it closes them. Without the delay, they would open the sign-in.
    const timer = setTimeout(() => {
      onRefocus(this._onFocus);
      if (isInFront()) this._onFocus();
    });
    addCleanups(() => clearTimeout(timer));
  }

  _onFocus = () => {
    const { navigation, navigateBack, navigateTo } = this.props;
    this._isSigningIn = !this._isSigningIn;
    if (this._isSigningIn) navigateTo('AuthNavigator');
    else if (navigation.getState().index > 0) navigateBack();
    else navigateTo('ExploreStack');
  };

  render() {
    return <Container title="" onBack={this.props.navigateBack} />;
  }
}

/**
 * Shown to a guest in place of a screen that is only for members. Opens the sign-in. After signing in, the member sees the
 * screen itself. A guest who doesn't sign in goes back to the previous screen. If there is none in this tab, the first tab
 * opens.
 */
export const GuestGate = _enhancedNavigation(Gate);
