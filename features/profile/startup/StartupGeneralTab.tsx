import { StyleSheet } from 'react-native';

import { PALE_BLUE_TWO } from '@/core/util/colors';
import { WP4, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Divider } from '@/ui/kit/layout/Divider';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { StartupProfileProgressCard } from './StartupProfileProgressCard';
import { StartupTab } from './StartupTab';

/** The tab "GENERAL" in the programme for founders of start-up companies. A card opens the founder's profile. */
export const StartupGeneralTab = ({ navigateTo }: { navigateTo: NavigateTo }) => (
  <StartupTab title="Welcome, Founders!" titleSize="large">
    <Touchable isLarge opacity={0.8} style={styles.card} onPress={() => navigateTo('StartUpProfileScreen', { idUser: '0' })}>
      <StartupProfileProgressCard />
    </Touchable>
    <Divider color={PALE_BLUE_TWO} />
  </StartupTab>
);

const styles = StyleSheet.create({ card: { marginTop: WP4, marginBottom: WP6, borderRadius: 10 } });
