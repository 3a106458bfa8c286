import { StyleSheet, View } from 'react-native';

import { AppConfig } from '@/core/platform/appConfig';
import type { PictureSource } from '@/core/platform/picture';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import { PURPLE, PURPLE_DARKER, WHITE } from '@/core/util/colors';
import { WP30, WP4, WP5, WP60 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';
import { BannerButton, PictureBanner } from '@/ui/widgets/cards/PictureBanner';

interface Banner {
  content: string;
  label: string;
  onPress: (navigateTo: NavigateTo) => void;
  /** Shown behind the text. If it isn't set, `image` is shown beside the text. */
  bannerImage?: PictureSource;
  image?: PictureSource;
}

const BANNERS: Readonly<Record<string, Banner | undefined>> = {
  band: {
    content: 'Get the world to know about you and your work too!',
    label: 'Promote Me!',
    onPress: (navigateTo) => navigateTo('PromoteBandScreen'),
    bannerImage: require('@/assets/images/bannerArtist.png'),
  },
  collaboration: {
    content: 'Need people to collaborate or maybe talents to perform in your event?',
    label: 'Create Collaboration',
    onPress: (navigateTo) => navigateTo('Collaboration'),
    bannerImage: require('@/assets/images/bannerCollaboration.png'),
  },
  venue: {
    content: 'Do you want Velumo to help you rent your cool venue too?',
    label: 'Rent My Venue!',
    onPress: () => NavigateToInternalBrowser({ url: AppConfig.venueRentalFormUrl }),
    image: require('@/assets/images/explore-page-more-venue.png'),
  },
  submission: {
    content: 'Get the best talent for your events or business now!',
    label: 'Create Submission',
    onPress: (navigateTo) => navigateTo('Submission'),
    bannerImage: require('@/assets/images/bannerSubmission.png'),
  },
};

/**
 * A banner that invites members to publish their own listing in this category. Renders nothing for categories without a
 * banner.
 */
export function AdBanner({ category, navigateTo }: { category: string; navigateTo: NavigateTo }) {
  const banner = BANNERS[category];
  if (!banner) return null;
  const { content, label, bannerImage, image } = banner;
  const onPress = () => banner.onPress(navigateTo);
  if (bannerImage) return <PictureBanner text={content} label={label} image={bannerImage} onPress={onPress} />;
  return (
    <LinearGradient colors={[PURPLE_DARKER, PURPLE]} radius={0} style={styles.banner}>
      <View style={styles.texts}>
        <Text size="mini" weight={500} color={WHITE}>
          {content}
        </Text>
        <BannerButton side="left" label={label} onPress={onPress} />
      </View>
      <Image source={image} size={WP30} />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: WP4, paddingLeft: WP5 },
  texts: { width: WP60 - WP5, gap: WP4 },
});
