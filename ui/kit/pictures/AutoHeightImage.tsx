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
 * The smallest width divided by the height. Taller pictures are cropped. Otherwise, a picture that is one pixel wide could be
 * thousands of screens high, and nobody could scroll past it in a chat.
 */
const MIN_ASPECT_RATIO = 0.1;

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
    const { width: pictureWidth, height: pictureHeight } = this.state;
    const aspectRatio = Math.max(pictureWidth / pictureHeight, MIN_ASPECT_RATIO);
    const { source = USER, width = WP100, borderRadius = 0, style, accessibilityLabel, onError } = this.props;
    return (
      <Picture
        source={isEmptySource(source) ? USER : source}
        onLoad={this._onLoad}
        onError={onError}
        accessibilityLabel={accessibilityLabel}
        style={[{ borderRadius, width, aspectRatio }, style]}
      />
    );
  }
}
