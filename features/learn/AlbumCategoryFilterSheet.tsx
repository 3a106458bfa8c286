/*
 * Lets the member tick album categories in a draft that lives in the sheet's own state. Pressing a
 * row adds its category to the draft or removes it, and the button passes the draft to `onSelect`
 * before it calls `onClose`. The close icon calls `onClose` alone, so the draft is dropped without
 * being reported.
 */
import { Component } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { AlbumCategory } from '@/core/api/records/settingValues';
import { WP20, WP4, WP5 } from '@/core/util/sizes';
import { windowHeight } from '@/core/util/window';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { CheckboxRow } from '@/ui/kit/fields/CheckboxRow';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';

interface Props {
  categories: readonly AlbumCategory[];
  selectedCategories: readonly AlbumCategory[];
  onSelect: (selected: readonly AlbumCategory[]) => void;
  onClose: () => void;
}

interface State {
  selected: readonly AlbumCategory[];
  isDirty: boolean;
}

/** Filters the albums by category. The selection only takes effect when the member presses "Cari Podcast" (find podcasts). */
export class AlbumCategoryFilterSheet extends Component<Props, State> {
  /**
   * The props are read only when the sheet is created, so later changes to `selectedCategories` do
   * not reach an open sheet. `isDirty` keeps the button disabled until the first toggle, and stays
   * true even if the member restores the first selection.
   */
  state: State = { selected: this.props.selectedCategories, isDirty: false };

  /**
   * Compares ids rather than objects, so equal categories from different responses still match.
   */
  _isSelected = ({ id_vc_album_category: id }: AlbumCategory) =>
    this.state.selected.some((category) => category.id_vc_album_category === id);

  _toggle(category: AlbumCategory) {
    const { selected } = this.state;
    // If the filter removed something, the category was selected. With A and B selected, toggling
    // B leaves A, while toggling C leaves both, so C is appended.
    const others = selected.filter(({ id_vc_album_category: id }) => id !== category.id_vc_album_category);
    this.setState({ selected: others.length < selected.length ? others : [...selected, category], isDirty: true });
  }

  _apply = () => {
    this.props.onSelect(this.state.selected);
    this.props.onClose();
  };

  render() {
    const { categories, onClose } = this.props;
    return (
      <View style={styles.sheet}>
        <HeaderNormal
          centered
          shadow
          text="Pilih Category"
          iconLeft="close"
          iconLeftType="MaterialCommunityIcons"
          iconLeftOnPress={onClose}
        />
        <ScrollView contentContainerStyle={styles.rows}>
          {categories.map((category) => (
            <CheckboxRow
              key={category.id_vc_album_category}
              title={category.category_name}
              checked={this._isSelected(category)}
              onPress={() => this._toggle(category)}
            />
          ))}
        </ScrollView>
        <MainButton text="Cari Podcast" disabled={!this.state.isDirty} onPress={this._apply} style={styles.button} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  sheet: { height: windowHeight - WP20 },
  rows: { padding: WP5, gap: WP4 },
  button: { margin: WP5 },
});
