import { Component } from 'react';
import type { ReactNode } from 'react';

import { waitForRequests } from '@/core/api/waitForRequests';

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
    await waitForRequests(() => action);
    // React doesn't call this callback if the row has been unmounted. The member may have closed and reopened the menu by
    // then, and the reopened menu must stay open.
    this.setState({ isBusy: false }, () => this.props.onDone?.());
  };

  render(): ReactNode {
    const { onPress: _onPress, onDone: _onDone, ...row } = this.props;
    return <MenuRow {...row} isBusy={this.state.isBusy} onPress={this._press} />;
  }
}
