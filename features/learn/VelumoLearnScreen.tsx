import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getAdsVLLearn } from '@/core/api/endpoints/learn';
import { postLogMenuVideo } from '@/core/api/endpoints/logs';
import type { LearnHub } from '@/core/api/records/learnHub';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { PALE_WHITE, WHITE } from '@/core/util/colors';
import { WP1, WP10, WP4, WP50, WP6, WP70 } from '@/core/util/sizes';
import { MenuButton } from '@/ui/kit/menus/MenuButton';
import { FloatingHeaderScreen } from '@/ui/kit/screen/FloatingHeaderScreen';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { MessageBar } from '@/ui/kit/screen/MessageBar';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Tabs } from '@/ui/kit/tabs/Tabs';
import { Text } from '@/ui/kit/texts/Text';
import { TitledPicture } from '@/ui/widgets/cards/TitledPicture';

import { learnOptions } from './learnMenu';
import { LearnPodcastTab } from './LearnPodcastTab';
import { LearnVideoTab } from './LearnVideoTab';

const mapParams = (getParam: GetParam<'VelumoLearnScreen'>) => ({ tabToShow: getParam('tabToShow', 0) });

type Params = ReturnType<typeof mapParams>;

interface State {
  hub: LoadedRecord<LearnHub>;
  index: number;
}

const TITLE = 'Podcasts & Videos';
const PODCAST = 0;
const VIDEOS = 1;
const ROUTES = [{ title: 'PODCAST' }, { title: 'VIDEOS' }];

/** The start screen for podcasts and learning videos. */
class VelumoLearnScreen extends Component<MemberScreenProps & Params, State> {
  _hub = createRecordLoader<LearnHub>({
    load: () => sendRequest(getAdsVLLearn, { id_user: this.props.userData.id_user }),
    onChange: (hub) => this.setState({ hub }),
  });

  state: State = { hub: this._hub.loaded, index: this.props.tabToShow === VIDEOS ? VIDEOS : PODCAST };

  componentDidMount() {
    void this._hub.load();
    this.props.onRefocus(this._hub.load);
  }

  _onChangeTab = (index: number) => {
    if (index === this.state.index) return;
    this.setState({ index });
    if (index === VIDEOS) void sendRequest(postLogMenuVideo, { id_user: this.props.userData.id_user, value: 'video' });
  };

  _renderHead() {
    const { record, failure } = this.state.hub;
    return (
      <TitledPicture image={require('@/assets/images/bgVelumoLearn.png')} aspectRatio={20 / 11} covered={WP10}>
        {record || failure ? (
          <>
            <Text centered numberOfLines={2} role="heading" size="huge" weight={500} color={WHITE}>
              {record?.about.title ?? TITLE}
            </Text>
            <Text centered numberOfLines={2} size="mini" color={WHITE}>
              {record?.about.subtitle}
            </Text>
          </>
        ) : (
          <Skeleton layout={TITLES} />
        )}
      </TitledPicture>
    );
  }

  _renderTabs = (hub?: LearnHub) => {
    const { navigateTo, userData } = this.props;
    return (
      <Tabs
        noSwipe
        fitsPage
        variant="card"
        tabs={ROUTES}
        index={this.state.index}
        onIndexChange={this._onChangeTab}
        renderPage={(index) =>
          index === PODCAST ? (
            <LearnPodcastTab data={hub?.podcast} loading={!hub} navigateTo={navigateTo} userData={userData} />
          ) : (
            <LearnVideoTab data={hub?.video} navigateTo={navigateTo} userData={userData} />
          )
        }
      />
    );
  };

  render() {
    const { navigateBack, navigateTo, userData } = this.props;
    const { hub } = this.state;
    const hasNothing = Boolean(hub.failure && !hub.record);
    return (
      <FloatingHeaderScreen
        scrollable
        title={TITLE}
        onBack={navigateBack}
        right={<MenuButton menu={learnOptions} userData={userData} navigateTo={navigateTo} />}
        below={<MessageBar />}
        scrollBackgroundColor={hasNothing ? PALE_WHITE : WHITE}
        onPullDownToRefresh={this._hub.load}
      >
        {this._renderHead()}
        <View style={hasNothing ? styles.failure : styles.tabs}>
          <LoadedView {...hub} onRetry={this._hub.load} placeholder={this._renderTabs()}>
            {this._renderTabs}
          </LoadedView>
        </View>
      </FloatingHeaderScreen>
    );
  }
}

export default memberScreen<MemberScreenProps & Params, Params>(VelumoLearnScreen, mapParams);

const TITLES = [
  { alignSelf: 'center', width: WP50, height: WP6, marginBottom: WP1 },
  { alignSelf: 'center', width: WP70, height: WP4 },
] as const;

const styles = StyleSheet.create({
  /** The tabs overlap the lower edge of the picture. */
  tabs: { marginTop: -WP10 },
  failure: { paddingVertical: WP10 },
});
