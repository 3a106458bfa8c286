import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getStartupVideo } from '@/core/api/endpoints/learn';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { BLUE_DARK_PURPLE, PALE_WHITE, SHIP_GREY, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP10, WP24, WP3, WP4, WP50, WP6, WP70 } from '@/core/util/sizes';
import { LINEAR_TYPE } from '@/ui/kit/layout/sharedStyles';
import { List } from '@/ui/kit/lists/List';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import { FloatingHeaderScreen } from '@/ui/kit/screen/FloatingHeaderScreen';
import { HeaderImage } from '@/ui/kit/screen/HeaderImage';
import { MessageBar } from '@/ui/kit/screen/MessageBar';
import type { EnhancedScreenProps, GetParam } from '@/ui/kit/screen/screenProps';
import { TopInset } from '@/ui/kit/screen/TopInset';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Tabs } from '@/ui/kit/tabs/Tabs';
import { Text } from '@/ui/kit/texts/Text';

import { VIDEO_TILE } from './learnTabItem';
import { LearnVideoItem } from './LearnVideoItem';
import { StartupGeneralTab } from './StartupGeneralTab';
import { StartupLearnTab } from './StartupLearnTab';
import { StartupTab } from './StartupTab';

const mapParams = (getParam: GetParam<'HomeStartupScreen'>) => ({ tabToShow: getParam('tabToShow', 0) });

type Params = ReturnType<typeof mapParams>;
type Props = EnhancedScreenProps & Params;

interface State {
  index: number;
  videos: LoadedRecord<readonly AdRecord[]>;
  isLoading: boolean;
  /** The index of the selected tile in the tab "LEARN". */
  selectedTile?: number;
}

const TABS = [{ title: 'GENERAL' }, { title: 'LEARN' }, { title: 'MISSION' }];
const LEARN = 1;
const PICTURE_ASPECT_RATIO = 1.44;
const SHADE = ['rgba(244, 0, 0, 0.1)', 'rgba(253, 0, 0, 0.25)', 'rgba(220, 17, 17, 0.75)'];
const SKELETON = [
  { width: WP50, height: WP6 },
  { width: WP70, height: WP4 },
];

/** The first screen of a programme for the founders of start-up companies. */
class HomeStartupScreen extends Component<Props, State> {
  _videos = createRecordLoader<readonly AdRecord[]>({
    onChange: (videos) => this.setState({ videos }),
    load: () => sendRequest(getStartupVideo, { platform: '1000zidaroz' }),
  });

  state: State = {
    // A link may contain the index of a tab that doesn't exist. In this case, open the first tab.
    index: TABS[this.props.tabToShow] ? this.props.tabToShow : 0,
    videos: this._videos.loaded,
    isLoading: true,
  };

  componentDidMount() {
    void this._getStartupVideo();
    this.props.onRefocus(this._getStartupVideo);
  }

  _getStartupVideo = async (): Promise<boolean> => {
    this.setState({ isLoading: true });
    const isLoaded = await this._videos.load();
    this.setState({ isLoading: false });
    return isLoaded;
  };

  _onChangeTab = (index: number) =>
    this.setState((state) => ({
      index,
      // A tap on the tab "LEARN" while it is selected closes the content of the chosen tile and shows all tiles.
      selectedTile: index === LEARN && state.index === LEARN ? undefined : state.selectedTile,
    }));

  _choose = (selectedTile: number) => this.setState({ selectedTile });

  _openVideo = (id_ads: Id) => this.props.navigateTo('PremiumVideoTeaser', { id_ads });

  _renderVideo = (video: AdRecord) => <LearnVideoItem item={video} loading={this.state.isLoading} onPress={this._openVideo} />;

  _headerSection() {
    return (
      <View style={styles.background}>
        <HeaderImage
          source={require('@/assets/images/bgVelumoLearn.png')}
          aspectRatio={PICTURE_ASPECT_RATIO}
          imageStyle={styles.picture}
        />
        <LinearGradient colors={SHADE} {...LINEAR_TYPE.vertical} radius={0} style={StyleSheet.absoluteFill} />
        <View style={styles.header}>
          <TopInset />
          <View style={styles.icons}>
            <Icon
              type="Entypo"
              name="chevron-left"
              size="large"
              color={SHIP_GREY}
              background="dark-circle"
              backgroundColor={WHITE}
              onPress={this.props.navigateBack}
            />
            <Icon type="MaterialIcons" name="notifications" size="large" color={WHITE} background="dark-circle" />
          </View>
          <Skeleton isLoading={this.state.isLoading} layout={SKELETON} containerStyle={styles.programme}>
            <Image source={require('@/assets/images/homeStartup.png')} size={WP24} aspectRatio={40 / 27} />
            <Text centered role="heading" size="small" weight={700} color={WHITE}>
              1000 Ridizad Edevurazo Zodaz
            </Text>
          </Skeleton>
        </View>
      </View>
    );
  }

  _renderTab = (index: number) => {
    if (index === 0) return <StartupGeneralTab navigateTo={this.props.navigateTo} />;
    if (index !== LEARN) return <StartupTab title="Mission" />;
    return <StartupLearnTab selectedTile={this.state.selectedTile} onSelect={this._choose} />;
  };

  render() {
    const { index, selectedTile, videos, isLoading } = this.state;
    const hasVideos = index === LEARN && selectedTile === VIDEO_TILE;
    return (
      <FloatingHeaderScreen below={<MessageBar />}>
        {(scrolling) => (
          <List
            {...scrolling}
            style={styles.list}
            rows={hasVideos ? videos.record : []}
            hasFailed={hasVideos && !videos.record && Boolean(videos.failure)}
            keyExtractor={keyExtractor}
            renderRow={this._renderVideo}
            extraData={isLoading}
            header={
              <>
                {this._headerSection()}
                <View style={styles.tabs}>
                  <Tabs
                    noSwipe
                    fitsPage
                    variant="card"
                    tabs={TABS}
                    index={index}
                    onIndexChange={this._onChangeTab}
                    renderPage={this._renderTab}
                  />
                </View>
              </>
            }
            placeholder={PLACEHOLDER}
            placeholderCount={3}
            empty={hasVideos ? EMPTY : null}
            onRefresh={this._getStartupVideo}
          />
        )}
      </FloatingHeaderScreen>
    );
  }
}

const keyExtractor = ({ id_ads: id }: AdRecord): Id => id;

export default _enhancedNavigation<Props, Params>(HomeStartupScreen, mapParams);

const styles = StyleSheet.create({
  background: { backgroundColor: BLUE_DARK_PURPLE },
  // Translucent, so that the title in front of the picture is easy to read.
  picture: { opacity: 0.35 },
  header: { ...StyleSheet.absoluteFill, paddingHorizontal: WP4 },
  icons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: WP3 },
  programme: { alignItems: 'center', gap: WP3 },
  tabs: { marginTop: -WP10 },
  list: { flex: 1, backgroundColor: PALE_WHITE },
  empty: { marginHorizontal: WP4 },
});

const PLACEHOLDER = <LearnVideoItem loading />;
const EMPTY = (
  <Text size="small" color={SHIP_GREY} style={styles.empty}>
    Empty
  </Text>
);
