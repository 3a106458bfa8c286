import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import type { NavigationState, PartialState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Component } from 'react';

import { exitApp, onBackButton } from '@/core/platform/backButton';
import { NavigationService } from '@/core/services/navigationService';
import { afterInteractions } from '@/core/util/afterInteractions';

import { AppNavigator } from './AppNavigator';
import { LoadingScreen } from './LoadingScreen';
import { PreLoadingScreen } from './PreLoadingScreen';

const Stack = createNativeStackNavigator();

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } };

type AnyState = NavigationState | PartialState<NavigationState> | undefined;

/** Whether a step back stays inside the app's own area, below which only the start-up lies. */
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
  /** The start-up has ended: what the member uses is in front. */
  onOpened: () => void;
}

export class RootNavigator extends Component<Props> {
  private _unsubscribeBack?: () => void;

  componentDidMount() {
    // The last one added is asked first: this one comes after the container's own, which would go back into the start-up,
    // and before those of the screens.
    afterInteractions(() => {
      this._unsubscribeBack = onBackButton(this._onBack);
    });
  }

  componentWillUnmount() {
    this._unsubscribeBack?.();
  }

  _onBack = () => {
    const { navigationRef } = NavigationService;
    if (navigationRef.isReady() && canStepBack(navigationRef.getRootState())) navigationRef.goBack();
    else exitApp();
    return true;
  };

  render() {
    return (
      <NavigationContainer ref={NavigationService.navigationRef} theme={theme} documentTitle={{ formatter: () => 'Velumo' }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="PreLoadingScreen" component={PreLoadingScreen} />
          <Stack.Screen name="LoadingScreen" component={LoadingScreen} />
          <Stack.Screen
            name="AppNavigator"
            component={AppNavigator}
            // On iOS a swipe from the edge would lead back into the start-up.
            options={{ gestureEnabled: false }}
            listeners={{ focus: this.props.onOpened }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    );
  }
}
