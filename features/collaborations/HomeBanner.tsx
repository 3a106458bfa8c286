import { StyleSheet, View } from 'react-native';

import type { FeatureTitles } from '@/core/api/records/featureTitles';
import { Picture } from '@/core/platform/picture';
import { BLACK50, GUN_METAL, WHITE } from '@/core/util/colors';
import { WP100, WP2, WP3, WP35, WP4, WP40, WP6, WP60, WP8, WP80 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  /** `undefined` while loading. */
  about?: FeatureTitles;
  onCreate: () => void;
}

const line = (width: number, height: number) => ({ width, height, marginTop: WP2 });
const SKELETON = [line(WP40, WP6), line(WP80, WP3), line(WP60, WP3), { ...line(WP35, WP8), marginTop: WP4 }];

/** Explains what collaborations are, with a button to create a project. */
export const HomeBanner = ({ about, onCreate }: Props) => (
  <View style={styles.banner}>
    <Picture source={require('@/assets/images/bgCollaborationHome.png')} style={StyleSheet.absoluteFill} />
    <View style={[StyleSheet.absoluteFill, styles.tint]} />
    <Skeleton isLoading={!about} layout={SKELETON} containerStyle={styles.content}>
      <Text centered role="heading" numberOfLines={2} size="large" weight={500} color={WHITE}>
        {about?.title}
      </Text>
      <Text centered numberOfLines={3} size="mini" color={WHITE} style={styles.text}>
        {about?.subtitle}
      </Text>
      <ButtonV2 text="Mulai Kolaborasi" color={WHITE} textColor={GUN_METAL} onPress={onCreate} />
    </Skeleton>
  </View>
);

const styles = StyleSheet.create({
  banner: { width: WP100, aspectRatio: 180 / 91, justifyContent: 'center', paddingHorizontal: WP6 },
  tint: { backgroundColor: BLACK50 },
  content: { alignItems: 'center' },
  text: { marginTop: WP2, marginBottom: WP4 },
});
