import { WP100 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';

/** The picture of this week's challenge. If the service sends no picture, a default picture is shown. */
export const ChallengeBanner = ({ image }: { image?: string }) => (
  <Image
    source={image ? { uri: image } : require('@/assets/images/bannerChallenge.png')}
    size={WP100}
    aspectRatio={27 / 11}
    accessibilityLabel="Tantangan"
  />
);
