import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CLEAR_BLUE } from '@/core/util/colors';
import { WP2 } from '@/core/util/sizes';

import { Touchable } from '../buttons/Touchable';
import { Icon } from '../pictures/Icon';
import { Collapsible } from '../texts/Collapsible';
import { Text } from '../texts/Text';

interface Props {
  /** Text of the toggle while the panel is collapsed, for example "Selengkapnya" (More). */
  more: string;
  /** Text of the toggle while the panel is expanded, for example "Tampilkan sedikit" (Show less). */
  less: string;
  /**
   * Visible height while the panel is collapsed. Content that isn't higher than this is shown completely, without a toggle.
   */
  collapsedHeight?: number;
  children: ReactNode;
}

/** Content that is collapsed at first, with a toggle below it. */
export function ExpandablePanel({ more, less, collapsedHeight = 0, children }: Props) {
  const [isOpen, setOpen] = useState(false);
  const [height, setHeight] = useState(0);
  return (
    <View>
      <Collapsible isOpen={isOpen} collapsedHeight={collapsedHeight}>
        <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>{children}</View>
      </Collapsible>
      {(collapsedHeight === 0 || height > collapsedHeight) && (
        <Touchable onPress={() => setOpen(!isOpen)} style={styles.toggle}>
          <Text size="mini" weight={400} color={CLEAR_BLUE}>
            {isOpen ? `${less}  ` : `${more}  `}
          </Text>
          <Icon
            centered
            type="MaterialCommunityIcons"
            name={isOpen ? 'chevron-up' : 'chevron-down'}
            size="small"
            color={CLEAR_BLUE}
          />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  toggle: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', marginTop: WP2 },
});
