import { PureComponent } from 'react';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { PALE_BLUE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP3, WP4, WP5, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { IsolateErrors } from '@/ui/kit/states/IsolateErrors';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { CollaborationPlaceholder } from '@/ui/widgets/cards/CollaborationCard';
import { explorePlaceholder } from '@/ui/widgets/cards/explorePlaceholder';
import { LazyImages } from '@/ui/widgets/pictures/LazyImages';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { adsConfig } from './adsConfig';
import type { SectionKey } from './adsConfig';
import type { ExploreCard } from './exploreCards';
import { openFeatureHome } from './openFeatureHome';

interface Props<A> {
  category: SectionKey;
  adList: readonly A[];
  /** Creates the card for an entry of `adList`. Pass one of the functions in `exploreCards`. */
  cardOf: (ads: A) => ExploreCard;
  loading: boolean;
  idUser: Id;
  navigateTo: NavigateTo;
  /** The name of the placeholder layout. By default, this is the name of the section. */
  placeholder?: string;
  /** Shown between the heading and the cards. */
  children?: ReactNode;
}

/** The React keys of the placeholder cards. There is one list for each value of `numColumns`: 0, 1 and 2. */
const PLACEHOLDERS = [
  [0, 1, 2],
  [0, 1, 2, 3, 4],
  [0, 1, 2, 3],
] as const;

/** A `PureComponent`, so that a response for one section doesn't re-render the others. */
export class ExploreSection<A> extends PureComponent<Props<A>> {
  _onSeeAll = () => {
    const { category, navigateTo, idUser } = this.props;
    openFeatureHome(adsConfig[category], navigateTo, idUser);
  };

  _renderPlaceholder = (index: number) => {
    const { category, placeholder = category } = this.props;
    if (category === 'collaboration') return <CollaborationPlaceholder key={index} />;
    const { layout, wrapperStyle } = explorePlaceholder.item(placeholder);
    return <Skeleton key={index} layout={layout} containerStyle={wrapperStyle} />;
  };

  _renderCard = (ads: A) => {
    const { cardOf, category, idUser, navigateTo } = this.props;
    const { id, element, open } = cardOf(ads);
    const action = restrictedAction({ action: () => open(navigateTo), userData: { id_user: idUser }, navigateTo });
    return (
      <Touchable key={id} onPress={action} style={category === 'collaboration' ? styles.project : styles.card}>
        {element}
      </Touchable>
    );
  };

  render() {
    const { category, adList, loading, children } = this.props;
    if (!loading && adList.length === 0) return null;
    const { title, subtitle, numColumns } = adsConfig[category];
    const content = loading ? PLACEHOLDERS[numColumns].map(this._renderPlaceholder) : adList.map(this._renderCard);
    return (
      <LazyImages style={styles.section}>
        <SectionHeading title={title} subtitle={subtitle} loading={loading} onSeeAll={this._onSeeAll} />
        {children}
        {numColumns === 0 ? (
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
            <IsolateErrors>{content}</IsolateErrors>
          </ScrollView>
        ) : (
          <View style={numColumns === 2 ? styles.grid : styles.column}>
            <IsolateErrors>{content}</IsolateErrors>
          </View>
        )}
      </LazyImages>
    );
  }
}

const styles = StyleSheet.create({
  section: { paddingVertical: WP6, gap: WP4, borderTopWidth: 1, borderTopColor: PALE_BLUE },
  card: { borderRadius: 6 },
  project: { borderRadius: 12 },
  row: { paddingHorizontal: WP4, gap: WP3 },
  column: { paddingHorizontal: WP4, gap: WP3 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', paddingHorizontal: WP4, rowGap: WP5 },
});
