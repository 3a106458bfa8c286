import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PALE_LIGHT_BLUE_TWO, WHITE } from '@/core/util/colors';
import { WP10, WP3, WP4, WP6 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/pictures/Icon';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

interface Props {
  title: string;
  items: readonly unknown[];
  /** The text of the link for adding another item. Only the owner sees the link, and only if the section isn't empty. */
  addText?: string;
  onAdd?: () => void;
  /** The name of an icon in the Material Community font. */
  icon: string;
  emptyTitle: string;
  emptyText: string;
  emptyActions?: ReactNode;
  children?: ReactNode;
}

/** A section of a profile with a heading. If the section has no items, it shows an icon and a text instead. */
export function ProfileSection({ title, items, addText, onAdd, icon, emptyTitle, emptyText, emptyActions, children }: Props) {
  return (
    <View style={styles.section}>
      <SectionHeading title={title} link={addText} onSeeAll={items.length ? onAdd : undefined} />
      {items.length === 0 && (
        <EmptyV3
          full={false}
          backgroundColor="transparent"
          style={styles.empty}
          title={emptyTitle}
          message={emptyText}
          icon={
            <Icon
              type="MaterialCommunityIcons"
              name={icon}
              size={WP10}
              color={WHITE}
              background="pale-light-circle"
              backgroundColor={PALE_LIGHT_BLUE_TWO}
            />
          }
          actions={emptyActions ? <View style={styles.actions}>{emptyActions}</View> : undefined}
        />
      )}
      {items.length > 0 && children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: WP6, gap: WP3 },
  // The texts already contain line breaks. Use less padding than usual, so that their lines don't wrap again.
  empty: { paddingHorizontal: WP4 },
  actions: { alignSelf: 'stretch', alignItems: 'center', gap: WP3 },
});
