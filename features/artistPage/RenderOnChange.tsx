import { Component } from 'react';
import type { ReactNode } from 'react';

interface Props {
  /** All that the children show. What they call may be made anew each time, as long as it does the same. */
  value: unknown;
  children: ReactNode;
}

/** A part of a heavy form that isn't drawn again for every letter typed in another one. */
export class RenderOnChange extends Component<Props> {
  shouldComponentUpdate({ value }: Props) {
    return value !== this.props.value;
  }

  render() {
    return this.props.children;
  }
}
