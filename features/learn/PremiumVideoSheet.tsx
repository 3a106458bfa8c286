import type { Ref } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { GUN_METAL, SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import { HP100, HP15, HP45, HP50, WP4, WP5 } from '@/core/util/sizes';
import { isIos } from '@/core/util/system';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { BottomSheet } from '@/ui/kit/sheets/BottomSheet';
import type { BottomSheetHandle } from '@/ui/kit/sheets/BottomSheet';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  innerRef: Ref<BottomSheetHandle>;
  onJoin: () => void;
}

const SNAP_POINTS = [HP50, HP45, -HP100];
const RATIO = 91 / 54;

const MESSAGE = isIos
  ? 'Unfortunately, this feature is only for premium member and you can’t upgrade it directly on our apps. Please contact administrator for further information.'
  : 'This video is only available for premium user. Let’s be our premium member!';

/**
 * Tells a free member that the video is only for premium members. The iOS app has no "Join Premium" button, because Apple
 * doesn't allow one here.
 */
export const PremiumVideoSheet = ({ innerRef, onJoin }: Props) => (
  <BottomSheet
    backdropClose
    innerRef={innerRef}
    snapPoints={SNAP_POINTS}
    borderRadius={12}
    renderContent={({ closeBottomSheet }) => (
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Icon type="MaterialCommunityIcons" name="close" size="huge" color={SHIP_GREY_CALM} onPress={closeBottomSheet} />
        <Image source={require('@/assets/images/premiumLimit.png')} size={HP15 * RATIO} aspectRatio={RATIO} />
        <Text centered role="heading" size="huge" weight={500} color={GUN_METAL}>
          Oops...!
        </Text>
        <Text centered size="mini" color={SHIP_GREY}>
          {MESSAGE}
        </Text>
        {isIos ? null : <MainButton text="Join Premium" onPress={onJoin} />}
      </ScrollView>
    )}
  />
);

/**
 * The height of the lowest part of the sheet's content. This part is always outside the window, because the sheet never opens
 * completely. The padding keeps it empty.
 */
const HIDDEN = HP50 - HP45;

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'space-between', padding: WP5, paddingBottom: WP4 + HIDDEN },
});
