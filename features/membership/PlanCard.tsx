import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PALE_BLUE_TWO, RED_GOOGLE, REDDISH, WHITE } from '@/core/util/colors';
import { WP1, WP2, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  isBestDeal: boolean;
  /**
   * True for the selected card of a group. `undefined` if the card isn't part of a group in which members select one card.
   */
  isSelected?: boolean;
  /** Without `onPress`, the card isn't a button. */
  onPress?: () => void;
  children: ReactNode;
}

/** A card for a package or for the duration of a membership. */
export const PlanCard = ({ isBestDeal, isSelected, onPress, children }: Props) => {
  const style = [styles.card, isSelected && styles.selected];
  const content = (
    <>
      {children}
      {isBestDeal && (
        <View style={styles.tag}>
          <Text size="tiny" weight={500} color={WHITE}>
            BEST DEAL
          </Text>
        </View>
      )}
    </>
  );
  if (!onPress) return <View style={style}>{content}</View>;
  return (
    <Touchable role={isSelected === undefined ? 'button' : 'radio'} checked={isSelected} onPress={onPress} style={style}>
      {content}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP4,
    padding: WP4,
    borderWidth: 1,
    borderColor: PALE_BLUE_TWO,
    borderRadius: 9,
    backgroundColor: WHITE,
  },
  selected: { borderColor: REDDISH },
  tag: {
    position: 'absolute',
    top: -1,
    right: -1,
    paddingVertical: WP1,
    paddingHorizontal: WP2,
    borderTopRightRadius: 9,
    borderBottomLeftRadius: 9,
    backgroundColor: RED_GOOGLE,
  },
});
