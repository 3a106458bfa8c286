import { CommonActions, StackActions } from '@react-navigation/native';

import { ErrorReporter } from '@/core/platform/errorReporter';
import { logScreen } from '@/core/services/analytics';
import { isRouteInFront, resetAction } from '@/core/services/navigationService';
import type { RouteName } from '@/core/services/routeParams';
import { helperDispatcher } from '@/core/store/helper';
import { appStore } from '@/core/store/store';

import type { EnhancedScreenProps, NavigateTo, NavigatorProps } from './screenProps';

type NavigationFunctions = Pick<
  EnhancedScreenProps,
  'navigateTo' | 'navigateBack' | 'popToTop' | 'resetNavigation' | 'isUnmounted' | 'isInFront'
>;

/**
 * The navigation functions of one screen. They also work after a late response, when another screen covers this one, or when this
 * screen has been closed. `EnhancedScreenProps` describes each function.
 */
export class ScreenNavigator implements NavigationFunctions {
  hasUnmounted = false;
  /** True while the screen waits for a response and can't be closed. */
  isLeaveBlocked = false;

  /** Pass a function, because the props of a screen can change. */
  constructor(readonly _getProps: () => NavigatorProps) {}

  isUnmounted = (): boolean => this.hasUnmounted;

  isInFront = (): boolean => !this.hasUnmounted && this._getProps().navigation?.isFocused() !== false;

  navigateTo: NavigateTo = (name, parameters, mode = 'navigate') => {
    // If this screen has already been closed, a late response must not replace the screen that is in front now.
    if (this.hasUnmounted && (mode === 'replace' || mode === 'popTo')) return;
    appStore.dispatch(helperDispatcher.setCurrentScreen(name));
    this._open(name, parameters ?? {}, mode);
    logScreen(name);
  };

  _open(name: RouteName, parameters: object, mode: Parameters<NavigateTo>[2]) {
    const { navigation } = this._getProps();
    if (!navigation) return;
    const { routes, routeNames, index } = navigation.getState();
    const front = routes[index];
    const isSame = isRouteInFront(front, name, parameters);
    switch (mode) {
      case 'push':
        // After a double tap, phones may send the second tap to the screen that has just been covered. So don't open the
        // same screen again.
        if (!isSame) navigation.dispatch(StackActions.push(name, parameters));
        break;
      case 'replace':
        // A route of this stack replaces only this screen, even if another screen covers this one. A route of an outer
        // navigator replaces the whole stack. With a `target`, the action wouldn't reach the outer navigator.
        navigation.dispatch({
          ...StackActions.replace(name, parameters),
          ...(routeNames.includes(name) && this._targetIfCovered()),
        });
        break;
      case 'popTo':
        navigation.dispatch(StackActions.popTo(name, parameters));
        break;
      default:
        // Screens only read their parameters when they open. So the same route with other parameters, for example the
        // profile of another member, opens as a new screen.
        navigation.dispatch(
          front?.name === name && !isSame ? StackActions.push(name, parameters) : CommonActions.navigate(name, parameters),
        );
    }
  }

  /**
   * If another screen covers this one, returns fields that make a navigation action apply to this screen, for example to
   * close a form that was saved in the background. Without these fields, the action would apply to the screen in front.
   * Returns `undefined` if this screen isn't covered.
   */
  _targetIfCovered() {
    const { navigation, route } = this._getProps();
    const { key: target, routes = [] } = navigation?.getState() ?? {};
    const isCovered = routes.slice(0, -1).some(({ key }) => key === route?.key);
    return isCovered ? { source: route?.key, target } : undefined;
  }

  navigateBack = (): void => {
    const { navigation } = this._getProps();
    if (this.hasUnmounted || this.isLeaveBlocked || !navigation) return;
    const target = this._targetIfCovered();
    if (target) navigation.dispatch({ ...StackActions.pop(), ...target });
    else navigation.goBack();
    ErrorReporter.leaveBreadcrumb('navigate back');
  };

  popToTop = (): boolean => {
    const { navigation } = this._getProps();
    const isInFront = this.isInFront();
    if (this.hasUnmounted || !navigation) return isInFront;
    const target = this._targetIfCovered();
    // `popToTop` would also close the screens above this one.
    if (target) navigation.dispatch({ ...StackActions.pop(navigation.getState().routes.length), ...target });
    else navigation.dispatch(StackActions.popToTop());
    return isInFront;
  };

  resetNavigation = (name: RouteName): void => {
    const { navigation } = this._getProps();
    if (navigation) resetAction(navigation, 0, [], name);
  };
}
