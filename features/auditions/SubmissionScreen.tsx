import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getAdsSubmission, getAdsSubmissionLocation } from '@/core/api/endpoints/auditions';
import { isAccepted } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { appStore } from '@/core/store/store';
import { submissionScreenDispatcher } from '@/core/store/submissionScreen';
import { WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP10, WP3, WP4, WP40, WP5, WP6, WP60, WP70 } from '@/core/util/sizes';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { List } from '@/ui/kit/lists/List';
import { MenuButton } from '@/ui/kit/menus/MenuButton';
import { FloatingHeaderScreen } from '@/ui/kit/screen/FloatingHeaderScreen';
import { HeaderImage } from '@/ui/kit/screen/HeaderImage';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { CityFilter } from './CityFilter';
import { EventAuditionCard } from './EventAuditionCard';
import { SUBMISSION_OPTIONS } from './submissionMenu';

/** A row of the list. The heading above the past events is a row without `ads`. */
interface Entry {
  key: string;
  ads?: AdRecord;
  isPast?: boolean;
  /** Draws a line between this card and the one above it. */
  hasLine?: boolean;
}

interface State {
  page: PagedRows<Entry>;
  past: readonly Entry[];
  /** The title in the picture above the list, as sent by the service. `undefined` until the first response. */
  title?: string;
  city: string;
  cities: readonly string[];
}

const ALL_CITIES = 'Semua Kota';
const PAST_HEADING_ENTRY: Entry = { key: 'past' };

const toCurrentEntries = (listings: readonly AdRecord[]): Entry[] => listings.map((ads) => ({ key: ads.id_ads, ads }));
const toPastEntries = (listings: readonly AdRecord[]): Entry[] =>
  listings.map((ads, index) => ({ key: `past ${ads.id_ads}`, ads, isPast: true, hasLine: index > 0 }));

const keyExtractor = ({ key }: Entry): string => key;

/** Returns the events and auditions that were loaded when this screen was last open. They are shown until new ones arrive. */
function cachedListings(): Pick<State, 'past' | 'title'> & { current?: readonly Entry[] } {
  const { isLoaded, about, event_audition: current, prev_event_audition: past } = appStore.getState().screen.lv1.submission;
  return isLoaded ? { title: about.title, current: toCurrentEntries(current), past: toPastEntries(past) } : { past: [] };
}

/** The list of all events and auditions. The current ones are loaded page by page, and the past ones follow below them. */
class SubmissionScreen extends Component<MemberScreenProps, State> {
  _cachedListings = cachedListings();
  _list = createListLoader<Entry>({
    keyExtractor,
    limit: 10,
    endsOnEmptyPage: true,
    initialRows: this._cachedListings.current,
    onChange: (page) => this.setState({ page }),
    load: async (range) => {
      const { city } = this.state;
      const isFirst = range.start === 0;
      const response = await sendRequest(getAdsSubmission, {
        status: 'active',
        location_name: city === ALL_CITIES ? '' : city,
        ...range,
      });
      if (city !== this.state.city) return undefined;
      if (!isAccepted(response)) return undefined;
      const { about, event_audition: current, prev_event_audition: past } = response.result;
      if (isFirst) {
        this.setState({ title: about.title, past: toPastEntries(past) });
        if (city === ALL_CITIES)
          appStore.dispatch(submissionScreenDispatcher.setDataSubmission({ ...response.result, isLoaded: true }));
      }
      return toCurrentEntries(current);
    },
  });

  state: State = {
    page: this._list.page,
    past: this._cachedListings.past,
    title: this._cachedListings.title,
    city: ALL_CITIES,
    cities: [ALL_CITIES],
  };

  componentDidMount() {
    void this._reload();
    this.props.onRefocus(this._list.reloadAllPages);
  }

  _reload = (): Promise<boolean> => {
    if (this.state.cities.length === 1) void this._loadCities();
    return this._list.reload();
  };

  _loadCities = async () => {
    const response = await sendRequest(getAdsSubmissionLocation, {});
    if (isAccepted(response)) this.setState({ cities: [ALL_CITIES, ...response.result] });
  };

  _chooseCity = (city: string) => {
    if (city === this.state.city) return;
    this.setState({ city, past: [] }, () => void this._list.reset());
  };

  _create = () => this.props.navigateTo('CreateSubmissionDetailForm');

  _open = (idAds: Id) => {
    const { userData, navigateTo } = this.props;
    restrictedAction({ action: () => navigateTo('SubmissionPreview', { id_ads: idAds }), userData, navigateTo })();
  };

  _renderEntry = ({ ads, isPast, hasLine }: Entry, index: number) => {
    if (!ads) return PAST_HEADING;
    return (
      <Touchable isLarge onPress={() => this._open(ads.id_ads)}>
        <EventAuditionCard ads={ads} expiredSection={isPast} line={isPast ? hasLine : index > 0} />
      </Touchable>
    );
  };

  _renderIntroduction() {
    const { title } = this.state;
    const { userData, navigateTo } = this.props;
    return (
      <HeaderImage source={require('@/assets/images/bgSubmissionSquare.png')} aspectRatio={24 / 17}>
        <View style={[StyleSheet.absoluteFill, styles.introduction]}>
          {title === undefined && !this.state.page.hasFailed ? (
            <Skeleton layout={INTRODUCTION_SKELETON} containerStyle={styles.skeleton} />
          ) : (
            <>
              <Text centered numberOfLines={2} role="heading" size="large" weight={600} color={WHITE}>
                {title ?? TITLE}
              </Text>
              <Text centered size="mini" color={WHITE}>
                {'Beragam kegiatan untuk aktivitas\nbermusik kamu ada disini'}
              </Text>
              <MainButton text="Buat Audition" onPress={restrictedAction({ action: this._create, userData, navigateTo })} />
            </>
          )}
        </View>
      </HeaderImage>
    );
  }

  _listEntries(): readonly Entry[] | undefined {
    const { page, past } = this.state;
    if (!page.rows) return undefined;
    if (!page.rows.length && !past.length) return [];
    // Only show past events after the last page of current ones. If they were shown earlier, each new page would push them
    // down while the member reads them.
    return this._list.isAtEnd ? [...page.rows, PAST_HEADING_ENTRY, ...past] : page.rows;
  }

  render() {
    const { navigateBack, userData, navigateTo } = this.props;
    const { page, city, cities } = this.state;
    return (
      <FloatingHeaderScreen
        title={TITLE}
        onBack={navigateBack}
        right={<MenuButton menu={SUBMISSION_OPTIONS} userData={userData} navigateTo={navigateTo} />}
      >
        {(scrolling) => (
          <List
            {...page}
            {...scrolling}
            testID="auditions"
            style={styles.list}
            rows={this._listEntries()}
            keyExtractor={keyExtractor}
            renderRow={this._renderEntry}
            header={
              <>
                {this._renderIntroduction()}
                <CityFilter city={city} cities={cities} onChange={this._chooseCity} />
              </>
            }
            placeholder={PLACEHOLDER}
            placeholderCount={5}
            empty={EMPTY_LIST}
            onRefresh={this._reload}
            onEndReached={this._list.loadMore}
          />
        )}
      </FloatingHeaderScreen>
    );
  }
}

const PLACEHOLDER = <EventAuditionCard />;
const EMPTY_LIST = <EmptyV3 backgroundColor={WHITE} message="Belum ada event atau audition" />;
const TITLE = 'Event & Auditions';
const INTRODUCTION_SKELETON = [
  { width: WP60, height: WP6 },
  { width: WP70, height: WP10 },
  { width: WP40, height: 46 },
];

export default memberScreen(SubmissionScreen);

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: WHITE },
  introduction: { alignItems: 'center', justifyContent: 'center', gap: WP3, padding: WP4 },
  skeleton: { alignItems: 'center', gap: WP3 },
  heading: { paddingTop: WP6, paddingBottom: WP5 - WP4 },
});

const PAST_HEADING = (
  <View style={styles.heading}>
    <SectionHeading title="Events & Auditions Sebelumnya" />
  </View>
);
