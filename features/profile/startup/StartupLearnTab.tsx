import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { SHIP_GREY_CALM } from '@/core/util/colors';
import type { LoadedRecord } from '@/core/util/loading';
import type { Id } from '@/core/util/read';
import { WP2, WP4 } from '@/core/util/sizes';
import { EmptyV3 } from '@/ui/kit/EmptyV3';
import { LoadedView } from '@/ui/kit/LoadedView';
import type { NavigateTo } from '@/ui/kit/screenProps';
import { Text } from '@/ui/kit/Text';

import { LEARN_TAB_ITEM, VIDEO } from './learnTabItem';
import { LearnVideoItem } from './LearnVideoItem';
import { StartupLearnTile } from './StartupLearnTile';
import { StartupTab } from './StartupTab';

interface Props {
  videos: LoadedRecord<readonly AdRecord[]>;
  loading: boolean;
  getData: () => unknown;
  /** The tile that was chosen. */
  chosen: number | undefined;
  onChoose: (index: number) => void;
  navigateTo: NavigateTo;
}

/** Tiles for the ways to learn; a chosen one gives way to what it stands for. */
export function StartupLearnTab({ videos, loading, getData, chosen, onChoose, navigateTo }: Props) {
  if (chosen === undefined) {
    return (
      <StartupTab title="How do you want to learn today?">
        <View style={styles.tiles}>
          {LEARN_TAB_ITEM.map(({ title, subtitle }, index) => (
            <StartupLearnTile key={title} title={title} subtitle={subtitle} index={index} onPress={onChoose} />
          ))}
        </View>
      </StartupTab>
    );
  }
  if (chosen !== VIDEO) {
    return (
      <StartupTab title={LEARN_TAB_ITEM[chosen]?.title ?? ''}>
        <EmptyV3 full={false} title="Belum ada konten" message="Nantikan materi dari program ini." />
      </StartupTab>
    );
  }
  const open = (id_ads: Id) => navigateTo('PremiumVideoTeaser', { id_ads });
  return (
    <StartupTab title="How do you want to watch today?">
      <LoadedView {...videos} small onRetry={getData} placeholder={<LearnVideoItem loading onPress={open} />}>
        {(rows) =>
          rows.length ? (
            rows.map((video) => <LearnVideoItem key={video.id_ads} item={video} loading={loading} onPress={open} />)
          ) : (
            <Text size="small" color={SHIP_GREY_CALM} style={styles.empty}>
              Empty
            </Text>
          )
        }
      </LoadedView>
    </StartupTab>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: WP4, marginTop: WP4 },
  empty: { marginTop: WP2 },
});
