import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { WP105 } from '@/core/util/sizes';
import type { IconSize } from '@/core/util/sizes';
import { MenuActionRow } from '@/ui/kit/menus/MenuActionRow';
import { MenuLine } from '@/ui/kit/menus/MenuRow';
import type { IconType } from '@/ui/kit/pictures/Icon';
import { Modal, withTrigger } from '@/ui/kit/sheets/Modal';

interface MenuItem {
  name: string;
  iconName?: string;
  iconType?: IconType;
  iconSize?: IconSize;
  /** If this returns a promise, the menu stays open until the promise has settled. */
  onPress?: () => unknown;
}

interface MenuProps {
  options: readonly MenuItem[];
  triggerComponent: (toggleModal: () => void) => ReactNode;
}

/** A simple menu in a sheet. Each row has an icon and a name. */
export const Menu = ({ options, triggerComponent }: MenuProps) => (
  <Modal
    renderModalContent={({ toggleModal }) => (
      <>
        <View style={styles.rows}>
          {options.map(({ name, iconType = 'MaterialIcons', ...row }) => (
            <MenuActionRow key={name} {...row} title={name} iconType={iconType} onDone={toggleModal} />
          ))}
        </View>
        <MenuLine />
        <MenuActionRow title="Tutup" iconType="MaterialIcons" iconName="close" onDone={toggleModal} />
      </>
    )}
  >
    {withTrigger(triggerComponent)}
  </Modal>
);

const styles = StyleSheet.create({
  rows: { paddingVertical: WP105 },
});
