import { Component } from 'react';
import type { ReactNode } from 'react';

import { attempt } from '@/core/platform/attempt';

import { MenuRow } from './MenuRow';
import type { MenuRowProps } from './MenuRow';

interface MenuActionRowProps extends Omit<MenuRowProps, 'onPress' | 'isBusy'> {
  onPress?: () => unknown;
  onDone?: () => unknown;
}

/** A menu row that calls `onDone` after its action has finished, usually to close the menu. */
export class MenuActionRow extends Component<MenuActionRowProps, { isBusy: boolean }> {
  state = { isBusy: false };

  _press = async (): Promise<void> => {
    const action = this.props.onPress?.();
    if (!(action instanceof Promise)) return void this.props.onDone?.();
    this.setState({ isBusy: true });
    await attempt(() => action);
    // The member may have closed the menu and opened it again in the meantime. `onDone` would then close the new menu. So
    // call `onDone` in this callback, which React skips if this row was unmounted together with the old menu.
    this.setState({ isBusy: false }, () => this.props.onDone?.());
  };

  render(): ReactNode {
    const { onPress: _onPress, onDone: _onDone, ...row } = this.props;
    return <MenuRow {...row} isBusy={this.state.isBusy} onPress={this._press} />;
  }
}
