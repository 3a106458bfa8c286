import { StyleSheet, View } from 'react-native';

import { ORANGE_BRIGHT, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP4, WP5, WP90 } from '@/core/util/sizes';
import { BrandButton } from '@/ui/kit/buttons/BrandButton';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

/** Invites the member to create an artist page. */
const PromoteBandScreen = ({ navigateTo, navigateBack }: EnhancedScreenProps) => (
  <Container scrollable title="Promote Artist" onBack={navigateBack} scrollBackgroundColor={WHITE}>
    <View style={styles.page}>
      <Image source={require('@/assets/images/promoteArtist.png')} size={WP90} aspectRatio={2} imageStyle={styles.picture} />
      <Text size="huge" weight={500} color={ORANGE_BRIGHT}>
        Hello !
      </Text>
      <Text size="mini" color={SHIP_GREY}>
        Welcome to promote artist, we feel so happy that we can help to get the world know more about you!
      </Text>
      <Text size="mini" color={SHIP_GREY}>
        First, please click the button bellow to create you Artist Page and fill some information about you and your music.
      </Text>
      <BrandButton text="CREATE ARTIST PAGE" onPress={() => navigateTo('CreateArtistPage1')} />
    </View>
  </Container>
);

export default _enhancedNavigation(PromoteBandScreen);

const styles = StyleSheet.create({
  page: { gap: WP4, padding: WP5 },
  picture: { borderRadius: 9 },
});
