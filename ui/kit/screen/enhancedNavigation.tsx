import { CommonActions, StackActions } from '@react-navigation/native';
import { Component } from 'react';
import type { ComponentType } from 'react';

import { ErrorReporter } from '@/core/platform/errorReporter';
import { logScreen } from '@/core/services/analytics';
import { isRouteInFront, resetAction } from '@/core/services/navigationService';
import type { RouteName } from '@/core/services/routeParams';
import { helperDispatcher } from '@/core/store/helper';
import { appStore } from '@/core/store/store';
import { afterInteractions } from '@/core/util/afterInteractions';
import { isEqualObject } from '@/core/util/isEqualObject';
import { isFields } from '@/core/util/read';

import { BackGuard, IsLeaveBlocked } from './BackGuard';
import { onScreenRefocus } from './onScreenRefocus';
import type { EnhancedScreenProps, NavigateTo, RouteParamMapper, ScreenNavigation, ScreenRoute } from './screenProps';

/** The props that a navigator passes to its screens. Outside of a navigator, both are `undefined`. */
export interface NavigatorProps {
  navigation?: ScreenNavigation;
  route?: ScreenRoute;
}

interface WrapperState<D> {
  isLoading: boolean;
  isLeaveBlocked: boolean;
  derivedNavigationParams: D;
}

/** The props that the caller of a wrapped screen still has to pass. Most screens have none. */
type Remaining<P, D> = Omit<P, keyof EnhancedScreenProps | keyof NavigatorProps | keyof D>;

/**
 * Wraps a screen, and passes it a loading flag, functions for navigation, and the parameters of its route as props. The
 * parameters are only read when the screen opens.
 */
export function _enhancedNavigation<P extends object, D extends Partial<P> = object>(
  Screen: ComponentType<P>,
  mapParams?: RouteParamMapper<D>,
  isLoadingAtFirst = false,
): ComponentType<Remaining<P, D> & NavigatorProps> {
  return class EnhancedScreen extends Component<Remaining<P, D> & NavigatorProps, WrapperState<D>> {
    _getParam = <V,>(name: string, fallback: V): V => {
      const parameters = this.props.route?.params;
      // Route parameters are untyped. This is the only place where they are cast to the type that the screen declares.
      return ((isFields(parameters) && parameters[name]) || fallback) as V;
    };

    state: WrapperState<D> = {
      isLoading: isLoadingAtFirst,
      isLeaveBlocked: false,
      derivedNavigationParams: mapParams ? mapParams(this._getParam) : ({} as D),
    };

    _hasUnmounted = false;
    /**
     * Has the same value as `state.isLeaveBlocked`, but changes immediately. After a successful response, a screen may call
     * `navigateBack` before React has updated the state. With the old state, this call would be ignored.
     */
    _isLeaveBlocked = false;

    componentDidMount() {
      this._hasUnmounted = false;
      if (isLoadingAtFirst) afterInteractions(() => this.setState({ isLoading: false }));
    }

    componentWillUnmount() {
      this._hasUnmounted = true;
      this._cleanups.splice(0).forEach((cleanup) => cleanup());
    }

    shouldComponentUpdate(nextProps: Remaining<P, D> & NavigatorProps, nextState: WrapperState<D>) {
      return !isEqualObject(this.state, nextState) || !isEqualObject(this.props, nextProps);
    }

    _cleanups: (() => void)[] = [];

    _addCleanups = (...added: readonly (() => void)[]) => void this._cleanups.push(...added);

    _onRefocus = (callback: () => unknown) => {
      if (this.props.navigation) this._addCleanups(onScreenRefocus(this.props.navigation, callback));
    };

    _setLoading = (isLoading: boolean, isLeaveBlocked = false) => {
      this._isLeaveBlocked = isLeaveBlocked;
      this.setState({ isLoading, isLeaveBlocked });
    };

    _navigateTo: NavigateTo = (name, parameters, mode = 'navigate') => {
      // If this screen has already been closed, a late response must not replace the screen that is in front now.
      if (this._hasUnmounted && (mode === 'replace' || mode === 'popTo')) return;
      appStore.dispatch(helperDispatcher.setCurrentScreen(name));
      this._move(name, parameters ?? {}, mode);
      this.setState({ isLoading: false });
      logScreen(name);
    };

    _move(name: RouteName, parameters: object, mode: Parameters<NavigateTo>[2]) {
      const { navigation } = this.props;
      if (!navigation) return;
      const { routes, routeNames, index } = navigation.getState();
      const front = routes[index];
      const isSame = isRouteInFront(front, name, parameters);
      if (mode === 'push') {
        // After a double tap, phones may send the second tap to the screen that has just been covered. So don't open the
        // same screen again.
        if (!isSame) navigation.dispatch(StackActions.push(name, parameters));
      } else if (mode === 'replace') {
        // A route of this stack replaces only this screen, even if another screen covers this one. A route of an outer
        // navigator replaces the whole stack. With a `target`, the action wouldn't reach the outer navigator.
        const target = routeNames.includes(name) ? this._targetIfCovered() : undefined;
        navigation.dispatch({ ...StackActions.replace(name, parameters), ...target });
      } else if (mode === 'popTo') navigation.dispatch(StackActions.popTo(name, parameters));
      else if (mode === 'navigate') {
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
      const { navigation, route } = this.props;
      const { key: target, routes = [] } = navigation?.getState() ?? {};
      const isCovered = routes.slice(0, -1).some(({ key }) => key === route?.key);
      return isCovered ? { source: route?.key, target } : undefined;
    }

    _navigateBack = () => {
      const { navigation } = this.props;
      if (this._hasUnmounted || this._isLeaveBlocked || !navigation) return;
      const target = this._targetIfCovered();
      if (target) navigation.dispatch({ ...StackActions.pop(), ...target });
      else navigation.goBack();
      ErrorReporter.leaveBreadcrumb('navigate back');
    };

    _popToTop = (...steps: readonly RouteName[]) => {
      const { navigation, route } = this.props;
      if (this._hasUnmounted) return false;
      if (!navigation) return true;
      if (this._isInFront()) {
        navigation.dispatch(StackActions.popToTop());
        return true;
      }
      const { key: target, routes } = navigation.getState();
      const routesBelow = routes
        .slice(
          0,
          routes.findIndex(({ key }) => key === route?.key),
        )
        .reverse();
      const stepCount = routesBelow.findIndex(({ name }) => !steps.some((step) => step === name));
      navigation.dispatch({ ...StackActions.pop(1 + Math.max(0, stepCount)), source: route?.key, target });
      return false;
    };

    _isUnmounted = () => this._hasUnmounted;

    _isInFront = () => !this._hasUnmounted && this.props.navigation?.isFocused() !== false;

    _resetNavigation = (name: RouteName) => {
      if (this.props.navigation) resetAction(this.props.navigation, 0, [], name);
    };

    _injected: Omit<EnhancedScreenProps, 'isLoading'> = {
      setLoading: this._setLoading,
      addCleanups: this._addCleanups,
      onRefocus: this._onRefocus,
      navigateTo: this._navigateTo,
      navigateBack: this._navigateBack,
      isUnmounted: this._isUnmounted,
      isInFront: this._isInFront,
      popToTop: this._popToTop,
      resetNavigation: this._resetNavigation,
    };

    render() {
      const { isLoading, isLeaveBlocked, derivedNavigationParams } = this.state;
      // This cast is safe, because `properties` contains all props that the screen declares. TypeScript can't check this for
      // the generic type `P`.
      const properties = { ...this.props, ...this._injected, isLoading, ...derivedNavigationParams } as unknown as P;
      return (
        <IsLeaveBlocked value={isLeaveBlocked}>
          <Screen {...properties} />
          {isLeaveBlocked && this.props.navigation && <BackGuard />}
        </IsLeaveBlocked>
      );
    }
  };
}
