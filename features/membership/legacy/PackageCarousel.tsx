import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';

import type { PremiumPackage } from '@/core/api/records/settingValues';
import { WP2, WP4, WP80 } from '@/core/util/sizes';
import { Carousel } from '@/ui/kit/lists/Carousel';

interface Props extends Pick<ComponentProps<typeof Carousel>, 'firstIndex' | 'dots'> {
  packages: readonly PremiumPackage[];
  renderCard: (one: PremiumPackage) => ReactNode;
  onIndexChange?: (index: number) => void;
}

const SIDE = Math.round(WP2);
export const CARD_WIDTH = Math.round(WP80);

/** Shows the membership packages side by side. Members swipe to move another package to the middle. */
export const PackageCarousel = ({ packages, renderCard, dots = 'white', ...rest }: Props) => (
  <Carousel
    {...rest}
    items={packages}
    keyExtractor={({ package_name: name }, index) => `${index} ${name}`}
    renderItem={(one) => <View style={{ flex: 1, marginHorizontal: SIDE }}>{renderCard(one)}</View>}
    itemWidth={CARD_WIDTH + 2 * SIDE}
    dots={dots}
    dotsStyle={{ marginTop: WP4 }}
  />
);
