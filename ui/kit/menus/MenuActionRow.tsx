import { Component } from 'react';
import type { ReactNode } from 'react';

import { untilEnded } from '@/core/api/untilEnded';

import { MenuRow } from './MenuRow';
import type { MenuRowProps } from './MenuRow';

interface MenuActionRowProps extends Omit<MenuRowProps, 'onPress' | 'isBusy'> {
  onPress?: () => unknown;
  onDone?: () => unknown;
}

/** A row that waits for its action before it lets the menu close. */
export class MenuActionRow extends Component<MenuActionRowProps, { isBusy: boolean }> {
  state = { isBusy: false };

  private isGone = false;

  componentDidMount(): void {
    this.isGone = false;
  }

  componentWillUnmount(): void {
    this.isGone = true;
  }

  _press = async (): Promise<void> => {
    const action = this.props.onPress?.();
    if (action instanceof Promise) {
      this.setState({ isBusy: true });
      await untilEnded(() => action);
      if (this.isGone) return;
      this.setState({ isBusy: false });
    }
    this.props.onDone?.();
  };

  render(): ReactNode {
    const { onPress: _onPress, onDone: _onDone, ...row } = this.props;
    return <MenuRow {...row} isBusy={this.state.isBusy} onPress={this._press} />;
  }
}
