import { createRef, PureComponent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import type { GalleryImage } from '@/core/services/routes/portfolio';
import { WP1, WP100, WP15, WP2, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';

interface ThumbnailProps {
  url: string | undefined;
  index: number;
  isCurrent: boolean;
  onPress: (index: number) => void;
}

class Thumbnail extends PureComponent<ThumbnailProps> {
  _onPress = () => this.props.onPress(this.props.index);

  render() {
    const { url, index, isCurrent } = this.props;
    return (
      <Touchable
        isLarge
        selected={isCurrent}
        accessibilityLabel={`Foto ${index + 1}`}
        onPress={this._onPress}
        style={[styles.thumbnail, { left: WP4 + index * STEP }]}
      >
        <Image source={{ uri: url }} size={WP15} />
        {!isCurrent && <View style={styles.veil} />}
      </Touchable>
    );
  }
}

interface Props {
  images: readonly GalleryImage[];
  /** The index of the picture that the gallery shows. */
  index: number;
  onPress: (index: number) => void;
}

interface State {
  /** The index of the first visible thumbnail. */
  first: number;
}

const STEP = WP15 + WP1;
const VISIBLE_COUNT = Math.ceil(WP100 / STEP);
/** The number of thumbnails that are rendered in advance on each side of the visible ones. */
const PRERENDERED_COUNT = 4;

const offsetOf = (index: number): number => Math.max(0, index * STEP - (WP100 - STEP) / 2);

/**
 * Thumbnails of all pictures in the gallery. Only those in or near the visible area are rendered. They all have the same
 * width, so their positions can be calculated.
 */
export class ThumbnailStrip extends PureComponent<Props, State> {
  state: State = { first: Math.floor(offsetOf(this.props.index) / STEP) };
  _scroll = createRef<ScrollView>();

  componentDidUpdate({ index }: Props) {
    if (index !== this.props.index) this._scrollToCurrent(true);
  }

  /** Scrolls to the current picture when the strip appears. The strip can't scroll before its layout has been calculated. */
  _onLayout = () => this._scrollToCurrent(false);

  _scrollToCurrent = (animated: boolean) => this._scroll.current?.scrollTo({ x: offsetOf(this.props.index), animated });

  _onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    this.setState({ first: Math.floor(nativeEvent.contentOffset.x / STEP) });

  render() {
    const { images, index, onPress } = this.props;
    const from = Math.max(0, this.state.first - PRERENDERED_COUNT);
    return (
      <View style={styles.strip}>
        <ScrollView
          ref={this._scroll}
          horizontal
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onLayout={this._onLayout}
          onScroll={this._onScroll}
          contentContainerStyle={{ width: 2 * WP4 + images.length * STEP, height: WP15 }}
        >
          {images.slice(from, this.state.first + VISIBLE_COUNT + PRERENDERED_COUNT).map(({ url }, offset) => (
            <Thumbnail
              key={from + offset}
              url={url}
              index={from + offset}
              isCurrent={from + offset === index}
              onPress={onPress}
            />
          ))}
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  strip: { paddingVertical: WP2 },
  thumbnail: { position: 'absolute', width: WP15, height: WP15 },
  veil: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: 'rgba(0, 0, 0, .65)' },
});
