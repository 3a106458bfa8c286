import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { PALE_BLUE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP3, WP4, WP5, WP6 } from '@/core/util/sizes';
import type { NavigateTo } from '@/ui/kit/screenProps';
import { Skeleton } from '@/ui/kit/Skeleton';
import { Touchable } from '@/ui/kit/Touchable';
import { explorePlaceholder } from '@/ui/widgets/explorePlaceholder';

import { adsConfig } from './adsConfig';
import type { SectionKey } from './adsConfig';
import { CollaborationPlaceholder } from './ExploreCollaborationItem';
import type { ExploreCard } from './exploreCards';
import { openFeatureHome } from './openFeatureHome';
import { SectionHeading } from './SectionHeading';

interface Props {
  category: SectionKey;
  cards: readonly ExploreCard[];
  loading: boolean;
  idUser: Id;
  navigateTo: NavigateTo;
  /** Which bones stand for the cards; those of the section's own name when left out. */
  placeholder?: string;
  /** Between the heading and the cards. */
  children?: ReactNode;
}

const PLACEHOLDERS = [0, 1, 2];
/** Two full rows of the grid. */
const GRID_PLACEHOLDERS = [0, 1, 2, 3];

export function ExploreSection({ category, cards, loading, idUser, navigateTo, placeholder = category, children }: Props) {
  if (!loading && cards.length === 0) return null;
  const { title, subtitle, numColumns } = adsConfig[category];

  const drawPlaceholder = (index: number) => {
    if (category === 'collaboration') return <CollaborationPlaceholder key={index} />;
    const { layout, wrapperStyle } = explorePlaceholder.item(placeholder);
    return <Skeleton key={index} layout={layout} containerStyle={wrapperStyle} />;
  };
  const drawCard = ({ id, look, open }: ExploreCard) => {
    const action = restrictedAction({ action: () => open(navigateTo), userData: { id_user: idUser }, navigateTo });
    return (
      <Touchable key={id} onPress={action} style={styles.card}>
        {look}
      </Touchable>
    );
  };
  const content = loading
    ? (numColumns === 2 ? GRID_PLACEHOLDERS : PLACEHOLDERS).map(drawPlaceholder)
    : cards.map(drawCard);

  return (
    <View style={styles.section}>
      <SectionHeading
        title={title}
        subtitle={subtitle}
        loading={loading}
        onSeeAll={() => openFeatureHome(adsConfig[category], navigateTo, idUser)}
      />
      {children}
      {numColumns === 0 ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          {content}
        </ScrollView>
      ) : (
        <View style={numColumns === 2 ? styles.grid : styles.column}>{content}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingVertical: WP6, gap: WP4, borderTopWidth: 1, borderTopColor: PALE_BLUE },
  card: { borderRadius: 6 },
  row: { paddingHorizontal: WP4, gap: WP3 },
  column: { paddingHorizontal: WP4, gap: WP3 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', paddingHorizontal: WP4, rowGap: WP5 },
});
