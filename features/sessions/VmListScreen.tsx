import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getAds } from '@/core/api/endpoints/listings';
import { mapResult } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { HP2, WP4, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { List } from '@/ui/kit/lists/List';
import { FloatingHeaderScreen } from '@/ui/kit/screen/FloatingHeaderScreen';
import { HeaderImage } from '@/ui/kit/screen/HeaderImage';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';

import { AnnouncementCards } from './AnnouncementCards';
import { velumeetConfig } from './velumeetConfig';

const mapParams = (getParam: GetParam<'VmListScreen'>) => ({ category: getParam('category', '') });

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;

/** A session or speaker in the list. `ads` is `undefined` for placeholders, which are shown until the list has loaded. */
interface Cell {
  key: string;
  ads?: AdRecord;
}

interface State {
  announcements: LoadedRecord<readonly AdRecord[]>;
  listings: LoadedRecord<readonly Cell[]>;
  /** While this is true, all cards look like placeholders, even those that were loaded before. */
  isLoading: boolean;
}

const BANNER = require('@/assets/images/bgConnect.png');
const BANNER_RATIO = 320 / 221;
const PLACEHOLDERS: readonly Cell[] = Array.from({ length: 4 }, (_, index) => ({ key: `placeholder ${index}` }));

const cellsOf = (listings: readonly AdRecord[]): readonly Cell[] => listings.map((ads) => ({ key: ads.id_ads, ads }));
const keyExtractor = ({ key }: Cell) => key;

/** Lists all available sessions or all speakers. */
class VmListScreen extends Component<Props, State> {
  _announcements = createRecordLoader<readonly AdRecord[]>({
    onChange: (announcements) => this.setState({ announcements }),
    load: () => sendRequest(getAds, { status: 'active', category: 'vm_announcement' }),
  });

  _listings = createRecordLoader<readonly Cell[]>({
    onChange: (listings) => this.setState({ listings }),
    load: async () => mapResult(await sendRequest(getAds, { status: 'active', category: `vm_${this.props.category}` }), cellsOf),
  });

  state: State = { announcements: {}, listings: {}, isLoading: true };

  componentDidMount() {
    const { category, navigateBack } = this.props;
    if (!category) {
      navigateBack();
      return;
    }
    void this._onPullDownToRefresh();
    this.props.onRefocus(this._onPullDownToRefresh);
  }

  _onPullDownToRefresh = async () => {
    void this._announcements.reset();
    this.setState({ isLoading: true });
    await this._listings.load();
    this.setState({ isLoading: false });
  };

  _openAnnouncement = ({ id_ads }: AdRecord) => this.props.navigateTo('AdsDetailScreenNoTab', { id_ads });

  _openListing = ({ id_ads }: AdRecord) =>
    this.props.navigateTo(this.props.category === 'speaker' ? 'SpeakerDetail' : 'SessionDetail', { id_ads });

  _renderHead() {
    const { record, failure } = this.state.announcements;
    return (
      <View style={styles.head}>
        <HeaderImage source={BANNER} aspectRatio={BANNER_RATIO}>
          <View style={styles.cards}>
            <AnnouncementCards announcements={record ?? (failure && [])} onPress={this._openAnnouncement} />
          </View>
        </HeaderImage>
      </View>
    );
  }

  _renderCell = ({ ads }: Cell) => {
    const { category } = this.props;
    if (!category) return null;
    const { isLoading } = this.state;
    const { listItem: Card, column = 1 } = velumeetConfig[category];
    return (
      <Touchable
        isLarge
        disabled={isLoading || !ads}
        onPress={ads && (() => this._openListing(ads))}
        style={column > 1 && styles.cell}
      >
        <Card list ads={ads} loading={isLoading} />
      </Touchable>
    );
  };

  render() {
    const { category, navigateBack } = this.props;
    if (!category) return null;
    const { listTitle, column = 1 } = velumeetConfig[category];
    const {
      listings: { record, failure },
      isLoading,
    } = this.state;
    return (
      <FloatingHeaderScreen variant="following" title={listTitle} onBack={navigateBack}>
        {(scrolling) => (
          <List<Cell>
            {...scrolling}
            rows={record ?? (failure ? undefined : PLACEHOLDERS)}
            keyExtractor={keyExtractor}
            numColumns={column}
            hasFailed={!record && failure !== undefined}
            extraData={isLoading}
            renderRow={this._renderCell}
            onRefresh={this._onPullDownToRefresh}
            header={this._renderHead()}
            footer={<View style={styles.end} />}
          />
        )}
      </FloatingHeaderScreen>
    );
  }
}

export default memberScreen<Props, Params>(VmListScreen, mapParams);

const styles = StyleSheet.create({
  head: { marginBottom: WP4 },
  cards: { position: 'absolute', right: 0, bottom: WP6, left: 0 },
  cell: { marginBottom: WP4 },
  end: { height: HP2 },
});
