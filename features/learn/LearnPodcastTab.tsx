/*
 * Lays out three sections from one `data` prop: a scrolling row of popular albums, a scrolling row
 * of category cards and a column of recommended episodes. Each section has its own render method,
 * which draws placeholders while `data` is missing, and `render` first decides whether the tab
 * shows anything. Presses on album cards, category headings and episodes pass through
 * `_forMembers` before they navigate.
 */
import { PureComponent } from 'react';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { LearnPodcasts, RecommendedEpisode } from '@/core/api/records/learnHub';
import type { UserRecord } from '@/core/api/records/userRecord';
import { PALE_BLUE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP10, WP3, WP35, WP4, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { explorePlaceholder } from '@/ui/widgets/cards/explorePlaceholder';
import { VelucastAlbumCard } from '@/ui/widgets/cards/VelucastAlbumCard';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { CategoryCard, CategoryPlaceholder } from './CategoryCard';
import { GreyPill } from './GreyPill';
import { MediaRow } from './MediaRow';

interface Props {
  /** `undefined` while loading, and if the service has no podcasts. */
  data?: LearnPodcasts;
  loading: boolean;
  navigateTo: NavigateTo;
  userData: UserRecord;
}

const PLACEHOLDERS = [0, 1, 2];

/** Shows popular podcast albums, a few categories of albums, and recommended episodes. */
export class LearnPodcastTab extends PureComponent<Props> {
  /** Returns `action` for members. For guests, returns a function that opens the sign-in instead. */
  _forMembers = (action: () => void) => restrictedAction({ action, ...this.props });

  /**
   * An arrow function, because it is handed to `CategoryCard` as a callback and must keep its
   * `this`.
   */
  _openAlbum = (id_ads: Id) => this.props.navigateTo('VelucastDetail', { id_ads });

  _openAll = () => this.props.navigateTo('PodcastListScreen');

  /**
   * The padding belongs to the content container, so it scrolls along: the first item starts
   * indented, but items can still slide to the edge of the screen.
   */
  _renderRow(content: ReactNode) {
    return (
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {content}
      </ScrollView>
    );
  }

  _renderAlbums() {
    const { data } = this.props;
    if (!data) {
      const { layout, wrapperStyle } = explorePlaceholder.item('podcast');
      return PLACEHOLDERS.map((index) => <Skeleton key={index} layout={layout} containerStyle={wrapperStyle} />);
    }
    return data.popular_album.map((album) => (
      <Touchable isLarge key={album.id_ads} onPress={this._forMembers(() => this._openAlbum(album.id_ads))}>
        <VelucastAlbumCard ads={album} />
      </Touchable>
    ));
  }

  /**
   * The title serves as the key and as the parameter for the list screen, so titles must be unique
   * within `data.category`.
   */
  _renderCategories() {
    const { data, navigateTo } = this.props;
    if (!data) return PLACEHOLDERS.map((index) => <CategoryPlaceholder key={index} />);
    return data.category.map((category) => (
      <CategoryCard
        key={category.title}
        category={category}
        onPress={this._forMembers(() => navigateTo('PodcastListScreen', { category: category.title }))}
        onPressAlbum={this._openAlbum}
      />
    ));
  }

  /**
   * The key needs both ids, because an episode is opened by its album and its own id. The space
   * keeps them apart: album 1 with episode 23 gives "1 23", and album 12 with episode 3 gives "12
   * 3", where plain joining would give "123" twice.
   */
  _renderEpisode = ({ id_ads, id_episode, image, is_premium, speaker_name, title }: RecommendedEpisode, index: number) => (
    <MediaRow
      key={`${id_ads} ${id_episode}`}
      image={image}
      imageSize={WP10}
      title={title}
      subtitle={speaker_name}
      isFirst={index === 0}
      right={is_premium && <GreyPill text="Premium" />}
      onPress={this._forMembers(() => this.props.navigateTo('VelucastDetail', { id_ads, id_episode }))}
    />
  );

  _renderEpisodes() {
    const { data } = this.props;
    if (data) return data.recommend_episode.map(this._renderEpisode);
    return PLACEHOLDERS.map((index) => <Skeleton key={index} layout={EPISODE} containerStyle={styles.waiting} />);
  }

  render() {
    const { data, loading } = this.props;
    // Without data, the tab shows placeholders while loading and nothing afterwards. Data that is
    // already there stays visible during another load.
    if (!data && !loading) return null;
    return (
      <View style={styles.page}>
        <View style={[styles.section, styles.line]}>
          <SectionHeading title="Album Terpopuler" />
          {this._renderRow(this._renderAlbums())}
        </View>
        <View style={[styles.section, styles.line]}>
          <SectionHeading title="Kategori Pilihan" onSeeAll={this._openAll} />
          {this._renderRow(this._renderCategories())}
        </View>
        <View style={styles.section}>
          <SectionHeading title="Rekomendasi Episode" />
          <View style={styles.rows}>{this._renderEpisodes()}</View>
        </View>
      </View>
    );
  }
}

/**
 * The picture is positioned absolutely, so it takes no space and the text line needs a left margin
 * of the picture's width plus a gap. `styles.waiting` sets the height, WP10 + 2 * WP3, which
 * leaves WP3 above and below the picture.
 */
const EPISODE = [
  { position: 'absolute', top: WP3, width: WP10, height: WP10 },
  { marginLeft: WP10 + WP3, width: WP35, height: WP3 },
] as const;

const styles = StyleSheet.create({
  page: { paddingBottom: WP10 },
  section: { paddingVertical: WP6, gap: WP4 },
  line: { borderBottomWidth: 1, borderBottomColor: PALE_BLUE },
  row: { paddingHorizontal: WP4, gap: WP3, alignItems: 'flex-start' },
  rows: { paddingHorizontal: WP4 },
  waiting: { height: WP10 + 2 * WP3, justifyContent: 'center' },
});
