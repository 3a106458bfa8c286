import { StyleSheet, View } from 'react-native';

import { WP4 } from '@/core/util/sizes';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';

import { LEARN_TAB_ITEM, VIDEO_TILE } from './learnTabItem';
import { StartupLearnTile } from './StartupLearnTile';
import { StartupTab } from './StartupTab';

interface Props {
  /** The index of the selected tile. */
  selectedTile: number | undefined;
  onSelect: (index: number) => void;
}

/**
 * Shows a tile for each way of learning, for example "Podcast". When the member selects a tile, its content replaces the
 * tiles. The videos aren't part of this component: `HomeStartupScreen` shows them below the heading of this tab.
 */
export function StartupLearnTab({ selectedTile, onSelect }: Props) {
  if (selectedTile === undefined) {
    return (
      <StartupTab title="How do you want to learn today?">
        <View style={styles.tiles}>
          {LEARN_TAB_ITEM.map(({ title, subtitle }, index) => (
            <StartupLearnTile key={title} title={title} subtitle={subtitle} index={index} onPress={onSelect} />
          ))}
        </View>
      </StartupTab>
    );
  }
  if (selectedTile === VIDEO_TILE) return <StartupTab title="How do you want to watch today?" />;
  return (
    <StartupTab title={LEARN_TAB_ITEM[selectedTile]?.title ?? ''}>
      <EmptyV3 full={false} title="Belum ada konten" message="Nantikan materi dari program ini." />
    </StartupTab>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: WP4, marginTop: WP4 },
});
