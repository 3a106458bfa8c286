import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { Picture } from '@/core/platform/picture';
import { getShowModalOnboarding1000Zidaroz, setShowModalOnboarding1000Zidaroz } from '@/core/storage/localStorage';
import { PALE_GREY } from '@/core/util/colors';
import { readJson } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { WP2, WP3, WP4, WP6, WP90 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Carousel } from '@/ui/kit/lists/Carousel';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { WelcomeFounders } from './WelcomeFounders';

interface Props {
  list: readonly AdRecord[];
  loading: boolean;
  idUser: Id;
  navigateTo: NavigateTo;
}

interface State {
  modalIsVisible: boolean;
}

const STARTUP_PROGRAMME = '1000 Zidaroz Portal';
const PLACEHOLDERS = [0, 1, 2, 3];

export class AnnouncementCarousel extends PureComponent<Props, State> {
  state: State = { modalIsVisible: false };

  async _openProgramme() {
    const { idUser, navigateTo } = this.props;
    if (!idUser) {
      navigateTo('AuthNavigator', { screen: 'LoginScreen', params: { forceReload: true } });
      return;
    }
    const storedFlag = await getShowModalOnboarding1000Zidaroz().catch(() => null);
    if (readJson(storedFlag) === false) navigateTo('HomeStartupScreen');
    else this.setState({ modalIsVisible: true });
  }

  _onPress = ({ id_ads, title }: AdRecord) => {
    if (title === STARTUP_PROGRAMME) void this._openProgramme();
    else this.props.navigateTo('AdsDetailScreenNoTab', { id_ads });
  };

  _onStart = async () => {
    this.setState({ modalIsVisible: false });
    // If saving fails, the welcome dialog is shown again the next time.
    await setShowModalOnboarding1000Zidaroz('false').catch(() => undefined);
    this.props.navigateTo('HomeStartupScreen');
  };

  _renderSlide = (ads: AdRecord) => (
    <Touchable accessibilityLabel={ads.title} onPress={() => this._onPress(ads)} style={styles.slide}>
      <Picture source={{ uri: ads.image }} style={StyleSheet.absoluteFill} />
    </Touchable>
  );

  render() {
    const { list, loading } = this.props;
    return (
      <View style={styles.block}>
        <SectionHeading title="Portal" />
        {loading ? (
          <Carousel {...SLIDES} isLoading items={PLACEHOLDERS} keyExtractor={String} renderItem={renderPlaceholder} />
        ) : (
          <Carousel {...SLIDES} items={list} keyExtractor={({ id_ads: id }) => id} renderItem={this._renderSlide} />
        )}
        <WelcomeFounders isVisible={this.state.modalIsVisible} onStart={this._onStart} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  block: { gap: WP3, paddingTop: WP4, paddingBottom: WP6 },
  slide: { width: WP90, aspectRatio: 16 / 9, borderRadius: 8, overflow: 'hidden', backgroundColor: PALE_GREY },
  dots: { marginTop: WP3 },
});

const SLIDES = { itemWidth: WP90, gap: WP2, inset: WP4, dots: 'bar', dotsStyle: styles.dots } as const;
const renderPlaceholder = () => <Skeleton layout={[styles.slide]} />;
