import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';

import { Picture } from '@/core/platform/picture';
import type { PictureProps, PictureSource } from '@/core/platform/picture';
import { PALE_GREY } from '@/core/util/colors';
import { RetryListener } from '@/core/util/retrySignal';
import { IMAGE_SIZE } from '@/core/util/sizes';
import type { ImageSize } from '@/core/util/sizes';

import { Touchable } from '../buttons/Touchable';

import { isEmptySource } from './isEmptySource';
import { Spinning } from './Spinning';

const NO_PICTURE: PictureSource = require('@/assets/icons/noPicture.png');
const USER: PictureSource = require('@/assets/icons/user.png');

export interface ImageProps {
  /** If a remote image has no URL or can't be loaded, a placeholder is shown. By default, this is a grey icon. */
  source?: PictureSource;
  /** Uses the default profile picture as the placeholder. */
  isPerson?: boolean;
  /** Another placeholder. Unlike the grey icon, it fills the whole area of the image. */
  substitute?: PictureSource;
  size?: ImageSize | number;
  aspectRatio?: number;
  fit?: PictureProps['fit'];
  centered?: boolean;
  onPress?: () => void;
  /** Rotates the image endlessly. */
  spinning?: boolean;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  accessibilityLabel?: string;
}

interface State {
  /** The source that couldn't be loaded. If the `source` prop changes, the new source is loaded as usual. */
  failed: PictureSource | undefined;
}

const isSame = (one: PictureSource | undefined, other: PictureSource) =>
  one === other || (typeof one === 'object' && typeof other === 'object' && one.uri === other.uri);

export class Image extends PureComponent<ImageProps, State> {
  state: State = { failed: undefined };

  _onError = () => this.setState({ failed: this.props.source });

  _retry = () => this.setState({ failed: undefined });

  _picture(alignment?: StyleProp<ImageStyle>) {
    const {
      source = USER,
      isPerson,
      substitute,
      size = 'small',
      aspectRatio = 1,
      fit,
      imageStyle,
      accessibilityLabel,
    } = this.props;
    const hasFailed = isSame(this.state.failed, source);
    const isAbsent = hasFailed || isEmptySource(source);
    const isNeutral = isAbsent && !substitute;
    const width = typeof size === 'number' ? size : IMAGE_SIZE[size];
    const picture = (
      <Picture
        source={isAbsent ? (substitute ?? (isPerson ? USER : NO_PICTURE)) : source}
        fit={isNeutral ? 'contain' : fit}
        onError={isAbsent ? undefined : this._onError}
        accessibilityLabel={accessibilityLabel}
        style={[{ width, aspectRatio }, isNeutral && styles.absent, imageStyle, alignment]}
      />
    );
    if (!hasFailed) return picture;
    return (
      <>
        {picture}
        <RetryListener onRetry={this._retry} />
      </>
    );
  }

  render() {
    const { centered = true, onPress, spinning, style, accessibilityLabel } = this.props;
    const alignment = centered ? styles.centered : styles.start;
    // Most images need no surrounding view. Leaving it out makes long lists with many images faster.
    if (!onPress && !spinning && !style) return this._picture(alignment);
    const holder = [alignment, style];
    const picture = spinning ? <Spinning>{this._picture()}</Spinning> : this._picture();
    if (!onPress) return <View style={holder}>{picture}</View>;
    return (
      <Touchable onPress={onPress} opacity={1} accessibilityLabel={accessibilityLabel ?? 'Lihat foto'} style={holder}>
        {picture}
      </Touchable>
    );
  }
}

const styles = StyleSheet.create({
  centered: { alignSelf: 'center', justifyContent: 'center' },
  start: { alignSelf: 'flex-start', justifyContent: 'center' },
  absent: { backgroundColor: PALE_GREY },
});
