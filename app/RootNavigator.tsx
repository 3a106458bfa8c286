import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import type { NavigationState, PartialState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Component } from 'react';

import { onBackButton } from '@/core/platform/backButton';
import { holdTappedTargets } from '@/core/services/linking/tappedTarget';
import { minimizeApp, NavigationService } from '@/core/services/navigationService';
import { afterInteractions } from '@/core/util/afterInteractions';

import { AppNavigator } from './AppNavigator';
import { LoadingScreen } from './LoadingScreen';
import { PreLoadingScreen } from './PreLoadingScreen';

const Stack = createNativeStackNavigator();

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } };

type AnyState = NavigationState | PartialState<NavigationState> | undefined;

/**
 * Returns true if going back leads to another screen of the app. On the first screen after the start-up, returns false,
 * because going back would only lead to the start-up screens.
 */
function canStepBack(root: AnyState): boolean {
  let state = root?.routes[root.index ?? root.routes.length - 1]?.state;
  while (state) {
    const index = state.index ?? state.routes.length - 1;
    if (index > 0) return true;
    state = state.routes[index]?.state;
  }
  return false;
}

interface Props {
  /** Called when the start-up has finished and the app is shown. */
  onOpened: () => void;
}

export class RootNavigator extends Component<Props> {
  _unsubscribeBack?: () => void;

  componentDidMount() {
    // The back handler that was added last is called first. `_onBack` must be called before the handler of
    // `NavigationContainer`, which would go back to the start-up screens. So wait until that handler has been added. The
    // screens open later, so their own handlers are still called before `_onBack`.
    afterInteractions(() => {
      this._unsubscribeBack = onBackButton(this._onBack);
    });
  }

  componentWillUnmount() {
    this._unsubscribeBack?.();
    holdTappedTargets();
  }

  _onBack = () => {
    const { navigationRef } = NavigationService;
    if (navigationRef.isReady() && canStepBack(navigationRef.getRootState())) navigationRef.goBack();
    else minimizeApp();
    return true;
  };

  render() {
    return (
      <NavigationContainer ref={NavigationService.navigationRef} theme={theme} documentTitle={{ formatter: () => 'Velumo' }}>
        {/* On iOS, a swipe would lead back to `PreLoadingScreen`, which is empty. */}
        <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
          <Stack.Screen name="PreLoadingScreen" component={PreLoadingScreen} />
          <Stack.Screen name="LoadingScreen" component={LoadingScreen} />
          <Stack.Screen name="AppNavigator" component={AppNavigator} listeners={{ focus: this.props.onOpened }} />
        </Stack.Navigator>
      </NavigationContainer>
    );
  }
}
