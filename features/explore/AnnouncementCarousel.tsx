import { PureComponent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { Picture } from '@/core/platform/picture';
import { getShowModalOnboarding1000Zidaroz, setShowModalOnboarding1000Zidaroz } from '@/core/storage/localStorage';
import { PALE_GREY, PALE_LIGHT_BLUE_TWO, REDDISH } from '@/core/util/colors';
import { readJson } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { WP105, WP2, WP3, WP4, WP6, WP8, WP90 } from '@/core/util/sizes';
import type { NavigateTo } from '@/ui/kit/screenProps';
import { Skeleton } from '@/ui/kit/Skeleton';
import { Touchable } from '@/ui/kit/Touchable';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { WelcomeFounders } from './WelcomeFounders';

interface Props {
  list: readonly AdRecord[];
  loading: boolean;
  idUser: Id;
  navigateTo: NavigateTo;
}

interface State {
  activeSlider: number;
  modalIsVisible: boolean;
}

const STARTUP_PROGRAMME = '1000 Zidaroz Portal';
const PLACEHOLDERS = [0, 1, 2, 3];
/** From one slide's edge to the next one's. */
const STEP = WP90 + WP2;

/** The service's announcements, one at a time. */
export class AnnouncementCarousel extends PureComponent<Props, State> {
  state: State = { activeSlider: 0, modalIsVisible: false };

  _onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    this.setState({ activeSlider: Math.round(nativeEvent.contentOffset.x / STEP) });

  async _openProgramme() {
    const { idUser, navigateTo } = this.props;
    if (!idUser) {
      navigateTo('AuthNavigator', { screen: 'LoginScreen', params: { forceReload: true } });
      return;
    }
    const mayWelcome = await getShowModalOnboarding1000Zidaroz().catch(() => null);
    if (readJson(mayWelcome) === false) navigateTo('HomeStartupScreen');
    else this.setState({ modalIsVisible: true });
  }

  _onPress = ({ id_ads, title }: AdRecord) => {
    if (title === STARTUP_PROGRAMME) void this._openProgramme();
    else this.props.navigateTo('AdsDetailScreenNoTab', { id_ads });
  };

  _onStart = async () => {
    this.setState({ modalIsVisible: false });
    // Not kept, it greets the member once more the next time.
    await setShowModalOnboarding1000Zidaroz('false').catch(() => undefined);
    this.props.navigateTo('HomeStartupScreen');
  };

  render() {
    const { list, loading } = this.props;
    const { activeSlider, modalIsVisible } = this.state;
    const slides = loading ? PLACEHOLDERS : list;
    return (
      <View style={styles.block}>
        <SectionHeading title="Portal" />
        {slides.length > 0 && (
          <ScrollView
            horizontal
            // Browsers snap to children, phones to the interval.
            pagingEnabled
            snapToInterval={STEP}
            decelerationRate="fast"
            scrollEventThrottle={32}
            onScroll={this._onScroll}
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.row}
          >
            {loading
              ? PLACEHOLDERS.map((index) => <Skeleton key={index} layout={[styles.slide]} containerStyle={styles.step} />)
              : list.map((ads) => (
                  <View key={ads.id_ads} style={styles.step}>
                    <Touchable accessibilityLabel={ads.title} onPress={() => this._onPress(ads)} style={styles.slide}>
                      <Picture source={{ uri: ads.image }} style={StyleSheet.absoluteFill} />
                    </Touchable>
                  </View>
                ))}
          </ScrollView>
        )}
        {slides.length > 0 && (
          <View style={styles.dots}>
            {slides.map((_slide, index) => (
              <View key={index} style={[styles.dot, !loading && index === activeSlider && styles.activeDot]} />
            ))}
          </View>
        )}
        <WelcomeFounders isVisible={modalIsVisible} onStart={this._onStart} />
      </View>
    );
  }
}

const DOT = 6;

const styles = StyleSheet.create({
  block: { gap: WP3, paddingTop: WP4, paddingBottom: WP6 },
  // Room for the last slide to come to the left edge.
  row: { paddingRight: WP8 },
  // A slide stands out of its step by the gap, so that a snapped step leaves the screen's margin on its left.
  step: { width: STEP, paddingLeft: WP4 },
  slide: { width: WP90, aspectRatio: 16 / 9, borderRadius: 8, overflow: 'hidden', backgroundColor: PALE_GREY },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: WP105 },
  dot: { width: DOT, height: DOT, borderRadius: DOT, backgroundColor: PALE_LIGHT_BLUE_TWO },
  activeDot: { width: 3 * DOT, backgroundColor: REDDISH },
});
