import { Component } from 'react';
import type { ReactNode } from 'react';

import { ErrorReporter } from '@/core/services/errorReporter';

import { MenuRow } from './MenuRow';
import type { MenuRowProps } from './MenuRow';

interface MenuActionRowProps extends Omit<MenuRowProps, 'onPress' | 'isBusy'> {
  onPress?: () => unknown;
  onDone?: () => unknown;
}

/** A little more than a request may take: the promise of a refused one stays pending for good. */
const LONGEST_ACTION = 16_000;

/** A row that waits for its action before it lets the menu close. */
export class MenuActionRow extends Component<MenuActionRowProps, { isBusy: boolean }> {
  state = { isBusy: false };

  private timer: ReturnType<typeof setTimeout> | undefined;
  private isGone = false;

  componentDidMount(): void {
    this.isGone = false;
  }

  componentWillUnmount(): void {
    this.isGone = true;
    clearTimeout(this.timer);
  }

  _press = async (): Promise<void> => {
    const action = this.props.onPress?.();
    if (action instanceof Promise) {
      this.setState({ isBusy: true });
      const longest = new Promise<void>((resolve) => {
        this.timer = setTimeout(resolve, LONGEST_ACTION);
      });
      try {
        await Promise.race([action, longest]);
      } catch (error) {
        ErrorReporter.notify(error);
      }
      clearTimeout(this.timer);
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
