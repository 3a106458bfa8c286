import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { isAccepted } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import type { AlbumCategory } from '@/core/api/records/settingValues';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { WP10, WP4, WP43, WP5 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { List } from '@/ui/kit/lists/List';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { VelucastAlbumCard } from '@/ui/widgets/cards/VelucastAlbumCard';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { fetchAlbumCategories, fetchAlbums } from './albums';
import { NO_ALBUMS } from './noAlbums';

const mapParams = (getParam: GetParam<'VelucastListAlbum'>) => ({ category: getParam('category', undefined) });

type Params = ReturnType<typeof mapParams>;

interface State {
  albums: PagedRows<AdRecord>;
  category?: Partial<AlbumCategory>;
}

/** Lists the podcast albums of one category. */
class VelucastListAlbum extends Component<MemberScreenProps & Params, State> {
  _albums = createListLoader<AdRecord>({
    keyExtractor: ({ id_ads }) => id_ads,
    onChange: (albums) => this.setState({ albums }),
    load: async () => {
      const id = (await this._findCategory())?.id_vc_album_category;
      const response = await fetchAlbums({ categoryIds: id ? [id] : [] });
      return isAccepted(response) ? response.result : undefined;
    },
  });

  state: State = { albums: this._albums.page, category: this.props.category };

  componentDidMount() {
    void this._albums.reload();
  }

  /** Returns the category with its name. Loads the name if the previous screen has passed only the category's id. */
  async _findCategory(): Promise<Partial<AlbumCategory> | undefined> {
    const { category } = this.state;
    if (category?.category_name) return category;
    const response = await fetchAlbumCategories();
    // If the categories can't be loaded, continue without the name. The category's id is enough to load its albums.
    if (!isAccepted(response)) return category;
    const found = response.result.find(({ id_vc_album_category: id }) => id === category?.id_vc_album_category);
    this.setState({ category: found });
    return found;
  }

  _renderAlbum = (album: AdRecord) => (
    <Touchable isLarge onPress={() => this.props.navigateTo('VelucastDetail', { id_ads: album.id_ads })}>
      <VelucastAlbumCard ads={album} width={WP43} />
    </Touchable>
  );

  render() {
    const { albums, category } = this.state;
    return (
      <Container title="Daftar Album" onBack={this.props.navigateBack}>
        <List
          {...albums}
          numColumns={2}
          keyExtractor={({ id_ads }) => id_ads}
          renderRow={this._renderAlbum}
          onRefresh={this._albums.reload}
          header={
            <View style={styles.heading}>
              <SectionHeading title={category?.category_name ?? ''} />
            </View>
          }
          empty={NO_ALBUMS}
          columnWrapperStyle={styles.pair}
          contentContainerStyle={styles.content}
        />
      </Container>
    );
  }
}

export default memberScreen<MemberScreenProps & Params, Params>(VelucastListAlbum, mapParams);

const styles = StyleSheet.create({
  heading: { paddingVertical: WP5 },
  pair: { justifyContent: 'space-between', paddingHorizontal: WP4, marginBottom: WP5 },
  content: { paddingBottom: WP10 },
});
