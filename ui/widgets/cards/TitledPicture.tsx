import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { WP10, WP4 } from '@/core/util/sizes';
import { LINEAR_TYPE } from '@/ui/kit/layout/sharedStyles';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { HeaderImage } from '@/ui/kit/screen/HeaderImage';

interface Props {
  image: PictureSource;
  aspectRatio: number;
  /** The height of the part at the bottom of the picture that is covered by other content. */
  covered?: number;
  children: ReactNode;
}

/** A dark gradient that keeps the titles readable on any picture. */
const SHADE = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, .6)', 'rgba(0, 0, 0, .8)'];

/** The picture at the top of a feature's main screen, with a title on it. */
export const TitledPicture = ({ image, aspectRatio, covered = 0, children }: Props) => (
  <View>
    <HeaderImage source={image} aspectRatio={aspectRatio} />
    <LinearGradient colors={SHADE} {...LINEAR_TYPE.vertical} radius={0} style={[styles.titles, { paddingBottom: WP4 + covered }]}>
      {children}
    </LinearGradient>
  </View>
);

const styles = StyleSheet.create({
  titles: { position: 'absolute', right: 0, bottom: 0, left: 0, paddingHorizontal: WP4, paddingTop: WP10 },
});
