import { Component } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { publicationDispatcher } from '@/core/store/publication';
import type { Publication, PublicationForm } from '@/core/store/publication';
import type { RootState } from '@/core/store/rootReducer';
import { GUN_METAL, REDDISH, REDDISH_LIGHT, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP05, WP100, WP2, WP4 } from '@/core/util/sizes';
import { isBrowser } from '@/core/util/system';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { LiveRegion } from '@/ui/kit/texts/LiveRegion';
import { Text } from '@/ui/kit/texts/Text';

import { HEADER_ROW } from './headerRow';

const TEXTS: Record<PublicationForm['route'], Record<Publication['status'], string>> = {
  FeedPostScreen: {
    running: 'Publish post...',
    succeeded: 'Publish post berhasil  ',
    failed: 'Publish post gagal. Ketuk untuk mencoba lagi',
  },
  ShareScreen: {
    running: 'Membagikan...',
    succeeded: 'Berhasil membagikan',
    failed: 'Gagal membagikan. Ketuk untuk mencoba lagi',
  },
};

const Strip = Animated.createAnimatedComponent(LiveRegion);

const FADE_MS = 500;
const PROGRESS_MS = 1000;
/** How long the bar stays visible after a success. Includes 1500 ms for the animations. */
const SUCCESS_DURATION_MS = 1500 + 1750;

interface Props {
  /** If true, the bar covers the row of topics, unless publishing has failed. After a failure, the bar is below this row. */
  isOverRow: boolean;
  navigateTo: NavigateTo;
  publication: Publication | undefined;
  endPublication: typeof publicationDispatcher.endPublication;
}

/** Shows the progress of publishing a post, and then whether it was successful. */
class ProgressBar extends Component<Props> {
  _fade = new Animated.Value(0);
  _progress = new Animated.Value(0);
  _hideTimer?: ReturnType<typeof setTimeout>;

  componentDidMount() {
    this._update();
  }

  componentDidUpdate({ publication }: Props) {
    if (publication !== this.props.publication) this._update();
  }

  componentWillUnmount() {
    clearTimeout(this._hideTimer);
  }

  _animate(value: Animated.Value, toValue: number, duration: number, then?: () => void) {
    Animated.timing(value, {
      toValue,
      duration,
      easing: Easing.ease,
      // If this were true, the list of posts wouldn't render more rows until the animation has ended.
      isInteraction: false,
      useNativeDriver: !isBrowser,
    }).start(({ finished }) => finished && then?.());
  }

  _update() {
    const { publication } = this.props;
    clearTimeout(this._hideTimer);
    if (!publication) {
      this._fade.setValue(0);
      return;
    }
    if (publication.status === 'running') this._progress.setValue(0);
    this._animate(this._fade, 1, FADE_MS, () => this._animate(this._progress, 1, PROGRESS_MS));
    if (publication.status === 'succeeded') this._hideTimer = setTimeout(() => this._hide(publication), SUCCESS_DURATION_MS);
  }

  _hide = ({ form }: Publication) => this._animate(this._fade, 0, FADE_MS, () => this.props.endPublication(form));

  _reopen = () => {
    const { publication, navigateTo, endPublication } = this.props;
    if (!publication) return;
    const { form } = publication;
    endPublication(form);
    // Both branches do the same. But only after this check does TypeScript know which parameters belong to the route.
    if (form.route === 'FeedPostScreen') navigateTo(form.route, form.params, 'push');
    else navigateTo(form.route, form.params, 'push');
  };

  render() {
    const { publication, isOverRow } = this.props;
    if (!publication) return null;
    const { status, form } = publication;
    const hasFailed = status === 'failed';
    const barStyle = {
      transform: [{ translateX: this._progress.interpolate({ inputRange: [0, 1], outputRange: [-WP100, 0] }) }],
    };
    return (
      <Strip
        role="status"
        style={[styles.strip, hasFailed ? styles.failed : isOverRow && styles.overRow, { opacity: this._fade }]}
      >
        <Touchable disabled={!hasFailed} role={hasFailed ? 'button' : 'none'} onPress={this._reopen} style={styles.line}>
          <Text size="mini" color={hasFailed ? GUN_METAL : SHIP_GREY} numberOfLines={1} style={styles.text}>
            {TEXTS[form.route][status]}
          </Text>
          {status === 'succeeded' && <Image source={require('@/assets/icons/tickReddishSemiTransparent.png')} size="badge" />}
          {hasFailed && <Icon type="MaterialIcons" name="refresh" size="large" color={GUN_METAL} centered style={styles.retry} />}
        </Touchable>
        {!hasFailed && (
          <View style={styles.track}>
            <Animated.View style={[styles.bar, barStyle]} />
          </View>
        )}
      </Strip>
    );
  }
}

const styles = StyleSheet.create({
  strip: { width: WP100, height: HEADER_ROW, backgroundColor: WHITE },
  failed: { backgroundColor: REDDISH_LIGHT },
  overRow: { marginTop: -HEADER_ROW },
  line: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: WP4, gap: WP2 },
  text: { flexShrink: 1 },
  retry: { marginLeft: 'auto' },
  track: { height: WP05, overflow: 'hidden' },
  bar: { width: WP100, height: WP05, backgroundColor: REDDISH },
});

export const UploadProgressBar = connect(({ publication }: RootState) => ({ publication: publication.at(-1) }), {
  endPublication: publicationDispatcher.endPublication,
})(ProgressBar);
