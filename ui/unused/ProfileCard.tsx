import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, PALE_GREY, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP3, WP4 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  header: string;
  /** Called when the pencil or plus icon is pressed. Should open a form for the content. */
  action?: () => void;
  content?: ReactNode;
  isMine?: boolean;
}

/** A section of a profile. On their own profile, members see a pencil or plus icon for editing it. */
export const ProfileCard = ({ header, action, content, isMine = false }: Props) => (
  <View style={styles.card}>
    <View style={styles.header}>
      <Text weight={400} color={GUN_METAL}>
        {header}
      </Text>
      {isMine && (
        <Icon centered type="MaterialCommunityIcons" name={content ? 'pencil' : 'plus'} color={SHIP_GREY} onPress={action} />
      )}
    </View>
    {content ? <View style={styles.content}>{content}</View> : null}
  </View>
);

const styles = StyleSheet.create({
  card: { backgroundColor: WHITE, padding: WP4 },
  header: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  content: { borderTopWidth: 1, borderTopColor: PALE_GREY, marginTop: WP3, paddingTop: WP3 },
});
