import { Component } from 'react';
import type { ReactNode } from 'react';

interface Props {
  /**
   * The data that the children show. The children are only re-rendered when this value changes. Until then they keep their
   * old callbacks, so the callbacks must not depend on other data.
   */
  value: unknown;
  children: ReactNode;
}

/** Keeps a part of a large form from being re-rendered each time the member types in another field. */
export class RenderOnChange extends Component<Props> {
  shouldComponentUpdate({ value }: Props) {
    return value !== this.props.value;
  }

  render() {
    return this.props.children;
  }
}
