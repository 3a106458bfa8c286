import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { StarReward } from '@/core/api/records/starRewards';
import { PALE_GREY } from '@/core/util/colors';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';

import { rewardColors } from './stageStyles';

interface Props {
  reward: StarReward;
  width: number;
  height: number;
  /** Shown over the lower edge of the picture. */
  children?: ReactNode;
}

/** The picture of a reward under a half-transparent gradient. The colours depend on the reward's stage, for example "PRO". */
export const RewardPicture = ({ reward: { background_img: picture, type }, width, height, children }: Props) => (
  <View style={[styles.frame, { width, height }]}>
    <Image source={{ uri: picture }} size={width} aspectRatio={width / height} style={styles.picture} />
    <LinearGradient colors={rewardColors(type)} radius={0} style={StyleSheet.absoluteFill} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  frame: { justifyContent: 'flex-end', backgroundColor: PALE_GREY, overflow: 'hidden' },
  picture: { position: 'absolute', top: 0, left: 0 },
});
