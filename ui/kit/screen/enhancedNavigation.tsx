import { PureComponent } from 'react';
import type { ComponentType } from 'react';

import { afterInteractions } from '@/core/util/afterInteractions';
import { isFields } from '@/core/util/read';

import { BackGuard, IsLeaveBlocked } from './BackGuard';
import { onScreenRefocus } from './onScreenRefocus';
import { ScreenNavigator } from './ScreenNavigator';
import type { EnhancedScreenProps, NavigateTo, NavigatorProps, RouteParamMapper } from './screenProps';

interface WrapperState {
  isLoading: boolean;
  isLeaveBlocked: boolean;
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
  return class EnhancedScreen extends PureComponent<Remaining<P, D> & NavigatorProps, WrapperState> {
    _getParam = <V,>(name: string, fallback: V): V => {
      const parameters = this.props.route?.params;
      // Route parameters are untyped. This is the only place where they are cast to the type that the screen declares.
      return ((isFields(parameters) && parameters[name]) || fallback) as V;
    };

    _params = mapParams?.(this._getParam);

    state: WrapperState = { isLoading: isLoadingAtFirst, isLeaveBlocked: false };

    _navigator = new ScreenNavigator(() => this.props);
    _cleanups: (() => void)[] = [];

    componentDidMount() {
      this._navigator.hasUnmounted = false;
      if (isLoadingAtFirst) afterInteractions(() => this.setState({ isLoading: false }));
    }

    componentWillUnmount() {
      this._navigator.hasUnmounted = true;
      this._cleanups.splice(0).forEach((cleanup) => cleanup());
    }

    _addCleanups = (...added: readonly (() => void)[]) => void this._cleanups.push(...added);

    _onRefocus = (callback: () => unknown) => {
      if (this.props.navigation) this._addCleanups(onScreenRefocus(this.props.navigation, callback));
    };

    _setLoading = (isLoading: boolean, isLeaveBlocked = false) => {
      // Also update `_navigator` immediately. After a successful response, a screen may call `navigateBack` before React has
      // updated the state.
      this._navigator.isLeaveBlocked = isLeaveBlocked;
      this.setState({ isLoading, isLeaveBlocked });
    };

    _navigateTo: NavigateTo = (...target) => {
      this._navigator.navigateTo(...target);
      this.setState({ isLoading: false });
    };

    _injected: Omit<EnhancedScreenProps, 'isLoading'> = {
      setLoading: this._setLoading,
      addCleanups: this._addCleanups,
      onRefocus: this._onRefocus,
      navigateTo: this._navigateTo,
      navigateBack: this._navigator.navigateBack,
      isUnmounted: this._navigator.isUnmounted,
      isInFront: this._navigator.isInFront,
      popToTop: this._navigator.popToTop,
      resetNavigation: this._navigator.resetNavigation,
    };

    render() {
      const { isLoading, isLeaveBlocked } = this.state;
      // This cast is safe, because `properties` contains all props that the screen declares. TypeScript can't check this for
      // the generic type `P`.
      const properties = { ...this.props, ...this._injected, isLoading, ...this._params } as unknown as P;
      return (
        <IsLeaveBlocked value={isLeaveBlocked}>
          <Screen {...properties} />
          {isLeaveBlocked && this.props.navigation && <BackGuard />}
        </IsLeaveBlocked>
      );
    }
  };
}
