import { PureComponent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { ExploreCategoryTile } from '@/core/api/records/exploreContent';
import { Picture } from '@/core/platform/picture';
import { PALE_GREY } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP2, WP3, WP4, WP44, WP45, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { adsConfig } from './adsConfig';
import type { SectionConfig } from './adsConfig';
import { _mapResponseCategory } from './mapResponseCategory';
import { openFeatureHome } from './openFeatureHome';

interface Props {
  list: readonly ExploreCategoryTile[];
  loading: boolean;
  idUser: Id;
  navigateTo: NavigateTo;
}

const PLACEHOLDERS = [0, 1, 2];
const sections: readonly SectionConfig[] = Object.values(adsConfig);

/** Tiles that open the features of the app. */
export class CategoryTiles extends PureComponent<Props> {
  _renderTile = ({ category_name, image }: ExploreCategoryTile, width: number) => {
    const { navigateTo, idUser } = this.props;
    const section = sections.find(({ tiles }) => tiles.includes(category_name));
    return (
      <Touchable
        key={category_name}
        accessibilityLabel={section?.tileTitle ?? category_name}
        onPress={() => section && openFeatureHome(section, navigateTo, idUser)}
        style={[styles.tile, { width }]}
      >
        <Picture source={{ uri: image }} style={StyleSheet.absoluteFill} />
      </Touchable>
    );
  };

  render() {
    const { list, loading } = this.props;
    if (!loading && list.length === 0) return null;
    const columns = _mapResponseCategory(list);
    const width = columns.length > 2 ? WP44 : WP45;
    return (
      <View style={styles.block}>
        <SectionHeading title="Kategori Pilihan" loading={loading} />
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          {loading
            ? PLACEHOLDERS.map((column) => (
                <Skeleton key={column} layout={[styles.bone, styles.bone]} containerStyle={styles.column} />
              ))
            : columns.map((tiles, column) => (
                <View key={column} style={styles.column}>
                  {tiles.map((tile) => this._renderTile(tile, width))}
                </View>
              ))}
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  block: { gap: WP3, paddingBottom: WP6 },
  row: { paddingHorizontal: WP4, gap: WP2 },
  column: { gap: WP2 },
  tile: { aspectRatio: 16 / 9, borderRadius: 6, overflow: 'hidden', backgroundColor: PALE_GREY },
  bone: { width: WP44, aspectRatio: 16 / 9, borderRadius: 6 },
});
