import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { isAccepted } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import type { AlbumCategory } from '@/core/api/records/settingValues';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP10, WP3, WP30, WP4, WP40, WP5, WP60 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { List } from '@/ui/kit/lists/List';
import { MenuButton } from '@/ui/kit/menus/MenuButton';
import { FloatingHeaderScreen } from '@/ui/kit/screen/FloatingHeaderScreen';
import { HeaderImage } from '@/ui/kit/screen/HeaderImage';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { Modal, withTrigger } from '@/ui/kit/sheets/Modal';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { AlbumCategoryFilterSheet } from './AlbumCategoryFilterSheet';
import { AlbumRow } from './AlbumRow';
import { fetchAlbumCategories, fetchAlbums } from './albums';
import { learnOptions } from './learnMenu';
import { NO_ALBUMS } from './noAlbums';

const mapParams = (getParam: GetParam<'PodcastListScreen'>) => ({ category: getParam('category', '') });

type Params = ReturnType<typeof mapParams>;

interface State {
  albums: PagedRows<AdRecord>;
  categories: readonly AlbumCategory[];
  selectedCategories: readonly AlbumCategory[];
}

const PLACEHOLDER = (
  <Skeleton
    containerStyle={{ height: WP30 + WP4, paddingHorizontal: WP4, justifyContent: 'center' }}
    layout={[
      { position: 'absolute', left: WP4, width: WP30, height: WP30, borderRadius: 10 },
      { marginLeft: WP30 + WP3, width: WP40, height: WP4, marginBottom: WP3 },
      { marginLeft: WP30 + WP3, width: WP30, height: WP3 },
    ]}
  />
);

/** Lists all podcast albums. They can be filtered by category. */
class PodcastListScreen extends Component<MemberScreenProps & Params, State> {
  _albums = createListLoader<AdRecord>({
    keyExtractor: ({ id_ads }) => id_ads,
    onChange: (albums) => this.setState({ albums }),
    load: async () => {
      const chosen = await this._findChosen();
      const response = await fetchAlbums({ categoryIds: chosen.map(({ id_vc_album_category: id }) => id) });
      return isAccepted(response) ? response.result : undefined;
    },
  });

  state: State = { albums: this._albums.page, categories: [], selectedCategories: [] };

  componentDidMount() {
    void this._albums.reload();
    this.props.onRefocus(this._albums.reload);
  }

  /**
   * Returns the selected categories. If the list of all categories hasn't been loaded yet, loads it first. If that fails,
   * the albums are still shown, and the next reload tries again.
   */
  async _findChosen(): Promise<readonly AlbumCategory[]> {
    const { categories: known, selectedCategories: chosen } = this.state;
    if (known.length) return chosen;
    const response = await fetchAlbumCategories();
    if (!isAccepted(response)) return chosen;
    const categories = response.result;
    const selectedCategories = categories.filter(({ category_name: name }) => name === this.props.category);
    this.setState({ categories, selectedCategories });
    return selectedCategories;
  }

  _onSelectCategories = (selectedCategories: readonly AlbumCategory[]) =>
    this.setState({ selectedCategories }, () => void this._albums.reset());

  _getTitle(): string {
    const [first, ...others] = this.state.selectedCategories;
    if (!first) return 'Semua Album';
    return others.length ? 'Albums' : first.category_name;
  }

  _renderAlbum = (album: AdRecord) => {
    const { id_vc_album_category: id } = album.additional_data;
    return (
      <AlbumRow
        album={album}
        category={this.state.categories.find((category) => category.id_vc_album_category === id)?.category_name}
        onPress={() => this.props.navigateTo('VelucastDetail', { id_ads: album.id_ads })}
      />
    );
  };

  _renderHead() {
    const { categories, selectedCategories } = this.state;
    const count = selectedCategories.length;
    return (
      <>
        <HeaderImage source={require('@/assets/images/bgVelumoLearn.png')} aspectRatio={16 / 11} />
        <View style={styles.panel}>
          <View style={styles.title}>
            <SectionHeading title={this._getTitle()} />
          </View>
          <Modal
            swipeDirection="none"
            renderModalContent={({ toggleModal }) => (
              <AlbumCategoryFilterSheet
                categories={categories}
                selectedCategories={selectedCategories}
                onSelect={this._onSelectCategories}
                onClose={() => toggleModal()}
              />
            )}
          >
            {withTrigger((toggle) => (
              <ButtonV2
                icon="filter-variant"
                iconColor={SHIP_GREY}
                text={`Category ${count ? `(${count})` : ''}`}
                onPress={toggle}
                style={styles.filter}
              />
            ))}
          </Modal>
        </View>
      </>
    );
  }

  render() {
    const { navigateBack, navigateTo, userData } = this.props;
    return (
      <FloatingHeaderScreen
        variant="following"
        title="Podcast"
        onBack={navigateBack}
        right={<MenuButton menu={learnOptions} userData={userData} navigateTo={navigateTo} />}
      >
        {(scrolling) => (
          <List
            {...this.state.albums}
            {...scrolling}
            keyExtractor={({ id_ads }) => id_ads}
            renderRow={this._renderAlbum}
            extraData={this.state.categories}
            onRefresh={this._albums.reload}
            header={this._renderHead()}
            placeholder={PLACEHOLDER}
            empty={NO_ALBUMS}
            contentContainerStyle={styles.content}
          />
        )}
      </FloatingHeaderScreen>
    );
  }
}

export default memberScreen<MemberScreenProps & Params, Params>(PodcastListScreen, mapParams);

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    // Moves this panel up, so that it covers the empty lower part of the picture.
    marginTop: -12 - WP10,
    paddingVertical: WP5,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: WHITE,
  },
  title: { flex: 1, maxWidth: WP60 },
  filter: { marginLeft: 'auto', marginRight: WP4, paddingVertical: 0 },
  content: { paddingBottom: WP10 },
});
