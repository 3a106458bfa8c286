import { PureComponent } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { Picture } from '@/core/platform/picture';
import { WP100 } from '@/core/util/sizes';

import { isEmptySource } from './isEmptySource';

const USER: PictureSource = require('@/assets/icons/user.png');

interface Props {
  source?: PictureSource;
  width?: number;
  borderRadius?: number;
  style?: StyleProp<ImageStyle>;
  accessibilityLabel?: string;
  onError?: () => void;
}

interface State {
  width: number;
  height: number;
}

/**
 * An image with a fixed width, whose height depends on the proportions of the image. It is square until the image has
 * loaded.
 */
export class AutoHeightImage extends PureComponent<Props, State> {
  state: State = { width: 1, height: 1 };

  _onLoad = ({ width, height }: State) => {
    if (width > 0 && height > 0) this.setState({ width, height });
  };

  render() {
    const { source = USER, width = WP100, borderRadius = 0, style, accessibilityLabel, onError } = this.props;
    return (
      <Picture
        source={isEmptySource(source) ? USER : source}
        onLoad={this._onLoad}
        onError={onError}
        accessibilityLabel={accessibilityLabel}
        style={[{ borderRadius, width, aspectRatio: this.state.width / this.state.height }, style]}
      />
    );
  }
}
