import { Component } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScrollView } from 'react-native';
import { connect } from 'react-redux';

import { getAds } from '@/core/api/endpoints/listings';
import { getSettingDetail } from '@/core/api/endpoints/settings';
import { mapResult } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import { readFeatureTitles } from '@/core/api/records/featureTitles';
import type { FeatureTitles } from '@/core/api/records/featureTitles';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import type { RootState } from '@/core/store/rootReducer';
import { PALE_BLUE_TWO, SHIP_GREY, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { restrictedAction } from '@/core/util/restrictedAction';
import { HP4, WP100, WP2, WP4, WP50, WP6, WP70 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { MenuButton } from '@/ui/kit/menus/MenuButton';
import { FloatingHeaderScreen } from '@/ui/kit/screen/FloatingHeaderScreen';
import { HeaderImage } from '@/ui/kit/screen/HeaderImage';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { MessageBar } from '@/ui/kit/screen/MessageBar';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Tabs } from '@/ui/kit/tabs/Tabs';
import { Text } from '@/ui/kit/texts/Text';
import { SessionCard } from '@/ui/widgets/cards/SessionCard';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { redirectsIntoApp } from './redirectsIntoApp';
import { SpeakerCard } from './SpeakerCard';
import { VM_OPTIONS } from './vmOptions';

interface StoreProps {
  /** True if the member has selected a voucher and is now choosing a session for it. */
  hasPreselectedVoucher: boolean;
}

type Props = MemberScreenProps & StoreProps;

type Section = keyof typeof SECTIONS;
type Listings = LoadedRecord<readonly AdRecord[]>;

interface State extends Readonly<Record<Section, Listings>> {
  about: LoadedRecord<FeatureTitles>;
  activeBar: number;
}

const BANNER = require('@/assets/images/bgConnect.png');
const BANNER_RATIO = 360 / 168;
const TABS = [{ title: 'SESI' }, { title: 'PEMBICARA' }];
const TITLE_SKELETON = [
  { width: WP50, height: WP6, marginBottom: WP2 },
  { width: WP70, height: WP4 },
];

/** The lists on this screen. An empty list is hidden if it has no text for `empty`. */
const SECTIONS = {
  sessionActive: {
    query: { status: 'active', category: 'vm_session' },
    title: 'Sesi tersedia',
    empty: 'Maaf, untuk saat ini belum ada\nSesi yang tersedia',
  },
  sessionExpired: { query: { status: 'expired', category: 'vm_session', limit: 5 }, title: 'Sesi sebelumnya', empty: '' },
  speaker: {
    query: { status: 'active', category: 'vm_speaker' },
    title: '',
    empty: 'Maaf, untuk saat ini belum ada\nPembicara yang tersedia',
  },
} as const;

const PLACEHOLDERS: readonly undefined[] = Array(5).fill(undefined);

/** Lists the available live sessions, recent past sessions and the speakers. */
class VelumeetScreen extends Component<Props, State> {
  _about = createRecordLoader<FeatureTitles>({
    onChange: (about) => this.setState({ about }),
    load: async () => {
      const response = await sendRequest(getSettingDetail, { setting_name: 'ads', key_name: 'velumo_connect' });
      return mapResult(response, ({ value }) => readFeatureTitles(value));
    },
  });

  _lists = {
    sessionActive: this._createList('sessionActive', (sessionActive) => this.setState({ sessionActive })),
    sessionExpired: this._createList('sessionExpired', (sessionExpired) => this.setState({ sessionExpired })),
    speaker: this._createList('speaker', (speaker) => this.setState({ speaker })),
  };

  _scroll?: ScrollView;

  state: State = { about: {}, sessionActive: {}, sessionExpired: {}, speaker: {}, activeBar: 0 };

  componentDidMount() {
    void this._onPullDownToRefresh();
    this.props.onRefocus(this._onRefocus);
  }

  _createList(section: Section, onChange: (list: Listings) => void) {
    const { id_user: idViewer } = this.props.userData;
    const viewer = section === 'speaker' ? {} : { id_viewer: idViewer };
    return createRecordLoader<readonly AdRecord[]>({
      onChange,
      load: () => sendRequest(getAds, { ...SECTIONS[section].query, start: 0, ...viewer }),
    });
  }

  _loaders = () => [this._about, ...Object.values(this._lists)];

  _onPullDownToRefresh = async () => {
    await Promise.all(this._loaders().map((loader) => loader.reset()));
  };

  /**
   * Loads everything again, because the number of free seats in a session may have changed. Keeps the rows until then, so that
   * the member can continue at the same place.
   */
  _onRefocus = () => this._loaders().forEach((loader) => void loader.load());

  _setBar = (activeBar: number) => {
    this.setState({ activeBar });
    this._scroll?.scrollTo({ y: 0 });
  };

  _adItem = (section: Section, id_ads: Id) => {
    const { userData, navigateTo } = this.props;
    const open = () => navigateTo(section === 'speaker' ? 'SpeakerDetail' : 'SessionDetail', { id_ads });
    restrictedAction({ action: open, userData, navigateTo })();
  };

  _renderPage() {
    const { activeBar, sessionActive, sessionExpired, speaker } = this.state;
    if (activeBar === 1) return this._renderSection('speaker', speaker);
    if (this.props.hasPreselectedVoucher) {
      return this._renderSection('sessionActive', { ...sessionActive, record: sessionActive.record?.filter(redirectsIntoApp) });
    }
    return (
      <>
        {this._renderSection('sessionActive', sessionActive)}
        {this._renderSection('sessionExpired', sessionExpired)}
      </>
    );
  }

  _renderSection(section: Section, { record, failure }: Listings) {
    const { title, empty } = SECTIONS[section];
    const isEmpty = record?.length === 0;
    if (isEmpty && !empty) return null;
    const cards: readonly (AdRecord | undefined)[] = record ?? (failure ? [] : PLACEHOLDERS);
    return (
      <View style={section === 'sessionExpired' && styles.separated}>
        {title !== '' && (
          <View style={styles.heading}>
            <SectionHeading title={title} />
          </View>
        )}
        {!record && failure && <LoadFailed small onRetry={this._lists[section].reset} />}
        {isEmpty && (
          <Text centered size="mini" color={SHIP_GREY} style={styles.empty}>
            {empty}
          </Text>
        )}
        {cards.map((ads, index) => {
          const card = { ads, loading: !ads, line: index < cards.length - 1 };
          return (
            <Touchable
              isLarge
              key={ads?.id_ads ?? index}
              disabled={!ads}
              onPress={ads && (() => this._adItem(section, ads.id_ads))}
              style={styles.card}
            >
              {section === 'speaker' ? <SpeakerCard {...card} /> : <SessionCard new_version {...card} />}
            </Touchable>
          );
        })}
      </View>
    );
  }

  render() {
    const { userData, navigateTo, navigateBack } = this.props;
    const { about, activeBar, sessionActive } = this.state;
    const isLoading = !sessionActive.record && !sessionActive.failure;
    return (
      <FloatingHeaderScreen
        scrollable
        title="Velumo Connect"
        onBack={navigateBack}
        right={<MenuButton menu={VM_OPTIONS} userData={userData} navigateTo={navigateTo} />}
        below={<MessageBar />}
        scrollBackgroundColor={WHITE}
        onPullDownToRefresh={this._onPullDownToRefresh}
        onScrollViewRef={(scroll) => {
          this._scroll = scroll;
        }}
      >
        <HeaderImage source={BANNER} aspectRatio={BANNER_RATIO}>
          <Skeleton isLoading={isLoading} layout={TITLE_SKELETON} containerStyle={styles.titles}>
            <Text centered numberOfLines={1} size="huge" weight={600} color={WHITE}>
              {about.record?.title || 'Velumo Connect'}
            </Text>
            <Text centered numberOfLines={2} size="mini" color={WHITE}>
              {about.record?.subtitle || 'Perluas wawasan musikmu disini'}
            </Text>
          </Skeleton>
        </HeaderImage>
        <Tabs
          fitsPage
          tabs={TABS}
          index={activeBar}
          onIndexChange={this._setBar}
          // Only the visible page has content.
          renderPage={(index) => index === activeBar && this._renderPage()}
        />
      </FloatingHeaderScreen>
    );
  }
}

const mapState = ({ voucher }: RootState): StoreProps => ({ hasPreselectedVoucher: voucher.voucher !== null });

export default connect(mapState)(memberScreen<Props>(VelumeetScreen));

const styles = StyleSheet.create({
  heading: { paddingTop: WP6 },
  separated: { marginTop: WP2, borderTopWidth: 1, borderTopColor: PALE_BLUE_TWO },
  titles: {
    position: 'absolute',
    top: HP4,
    right: 0,
    left: 0,
    height: WP100 / BANNER_RATIO - HP4,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: WP4,
  },
  empty: { paddingVertical: WP6, paddingHorizontal: WP4 },
  card: { paddingHorizontal: WP4 },
});
