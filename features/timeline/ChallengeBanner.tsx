import { WP100 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';

/** This week's challenge; the app has a picture of its own for weeks without one. */
export const ChallengeBanner = ({ image }: { image?: string }) => (
  <Image
    source={image ? { uri: image } : require('@/assets/images/bannerChallenge.png')}
    size={WP100}
    aspectRatio={27 / 11}
    accessibilityLabel="Tantangan"
  />
);
