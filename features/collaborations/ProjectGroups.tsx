import { PureComponent } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP05, WP3, WP4, WP5 } from '@/core/util/sizes';
import type { ImageSize } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { List } from '@/ui/kit/lists/List';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

import { projectPicture } from './projectPicture';

interface Item {
  id_ads: Id;
  title: string;
  image: string;
}

export interface ProjectGroup<R extends Item> {
  heading: string;
  data: readonly R[];
  clickHandler: (item: R) => void;
  /** Renders the texts below the project's title. */
  renderDetails: (item: R) => ReactNode;
}

interface Props<R extends Item> {
  groups: readonly ProjectGroup<R>[];
  imageSize: ImageSize;
  /** Shown if all groups are empty. */
  empty: ReactElement;
}

type Row<R extends Item> = { group: ProjectGroup<R>; item?: R };

export const DetailText = ({ children }: { children: ReactNode }) => (
  <Text size="xmini" color={SHIP_GREY}>
    {children}
  </Text>
);

/** The projects that a member has joined or published, in groups with a heading. A group without projects isn't shown. */
export class ProjectGroups<R extends Item> extends PureComponent<Props<R>> {
  _rows = (): Row<R>[] =>
    this.props.groups.flatMap((group) => (group.data.length ? [{ group }, ...group.data.map((item) => ({ group, item }))] : []));

  _keyExtractor = ({ group, item }: Row<R>) => `${group.heading}-${item?.id_ads ?? ''}`;

  _renderRow = ({ group, item }: Row<R>) => {
    if (!item) {
      return (
        <Text role="heading" weight={500} color={GUN_METAL} style={styles.heading}>
          {group.heading}
        </Text>
      );
    }
    return (
      <Touchable isLarge onPress={() => group.clickHandler(item)} style={styles.row}>
        <Image source={projectPicture(item.image)} size={this.props.imageSize} imageStyle={styles.picture} style={styles.place} />
        <View style={styles.texts}>
          <Text numberOfLines={2} size="mini" weight={500} color={GUN_METAL}>
            {item.title}
          </Text>
          {group.renderDetails(item)}
        </View>
      </Touchable>
    );
  };

  render() {
    return (
      <List
        rows={this._rows()}
        keyExtractor={this._keyExtractor}
        renderRow={this._renderRow}
        empty={this.props.empty}
        contentContainerStyle={styles.list}
      />
    );
  }
}

const styles = StyleSheet.create({
  list: { paddingBottom: WP5 },
  heading: { paddingHorizontal: WP4, paddingTop: WP5, paddingBottom: WP3 },
  row: { flexDirection: 'row', gap: WP3, paddingHorizontal: WP4, paddingBottom: WP4 },
  place: { alignSelf: 'flex-start' },
  picture: { borderRadius: 12 },
  texts: { flex: 1, gap: WP05 },
});
