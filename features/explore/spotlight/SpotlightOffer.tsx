import { StyleSheet, View } from 'react-native';

import type { FeatureTitles } from '@/core/api/records/featureTitles';
import { REDDISH, WHITE } from '@/core/util/colors';
import { WP2, WP3, WP4, WP50 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/buttons/Button';
import { HEADER } from '@/ui/kit/layout/sharedStyles';
import { HeaderImage } from '@/ui/kit/screen/HeaderImage';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  about: FeatureTitles | undefined;
  /**
   * True if the member can still start a free trial of the premium membership. In this case, the button offers the trial.
   * Otherwise, it offers to upload a song.
   */
  isTrial: boolean;
  onPress: () => void;
}

/** The picture at the top of the spotlight, with a button for members who want to appear in the spotlight. */
export const SpotlightOffer = ({ about, isTrial, onPress }: Props) => (
  <HeaderImage source={require('@/assets/images/bgArtistSpotlight.png')} aspectRatio={24 / 17}>
    <View style={styles.over}>
      <Text centered role="heading" size="huge" weight={600} color={WHITE}>
        {about?.title || 'Artist Spotlight'}
      </Text>
      <Text centered size="mini" color={WHITE} style={styles.subtitle}>
        {isTrial ? about?.subtitle : 'Upload musik terbarumu dan gapai\npendengar baru'}
      </Text>
      <Button
        centered
        marginless
        shadow="none"
        radius={9}
        width={WP50}
        backgroundColor={REDDISH}
        text={isTrial ? 'Coba Sekarang' : 'Upload Sekarang'}
        textColor={WHITE}
        textSize="mini"
        textWeight={500}
        onPress={onPress}
      />
    </View>
  </HeaderImage>
);

const styles = StyleSheet.create({
  over: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: HEADER.height,
    paddingHorizontal: WP4,
  },
  subtitle: { marginTop: WP2, marginBottom: WP3 },
});
