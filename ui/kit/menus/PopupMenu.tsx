import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageStyle, StyleProp, TextStyle } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { fetchAccountType } from '@/core/services/fetchAccountType';
import { openMembership } from '@/core/services/openMembership';
import { GREY_CALM, GUN_METAL, PALE_GREY } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP100, WP105, WP3, WP7 } from '@/core/util/sizes';
import { isAndroid } from '@/core/util/system';

import type { NavigateTo } from '../screen/screenProps';
import { Text } from '../texts/Text';

import { MenuActionRow } from './MenuActionRow';
import { MenuLine } from './MenuRow';

export interface PopupMenuItem {
  type: 'menu' | 'separator';
  name?: string;
  textStyle?: StyleProp<TextStyle>;
  image?: PictureSource;
  imageStyle?: StyleProp<ImageStyle>;
  /** Set either this or `image`. */
  iconName?: string;
  /**
   * Must close the sheet, by calling the `onClose` that was passed to the `MenuFactory`. If this returns a promise, the row
   * shows a spinner until the promise settles.
   */
  onPress?: () => unknown;
  /** Shows the label "Join Now" at the end of the row. */
  joinButton?: boolean;
  /** True if the row offers the premium membership. Such a row is only shown on Android. */
  isPremiumMenu?: boolean;
}

interface PopupMenuParameters {
  onClose?: () => void;
  /** Closes the sheet, and calls `next` after the sheet has disappeared. Before that, iOS can't show a dialog. */
  closeThen?: (next: () => void) => void;
  userData?: { readonly id_user?: Id };
  navigateTo?: NavigateTo;
}

/** Creates the rows of a menu. `P` contains the parameters that this menu needs in addition to the common ones. */
export type MenuFactory<P extends object = object> = (parameters: PopupMenuParameters & P) => {
  /** Turns the first row into an offer for the premium membership, unless the member already has a paid subscription. */
  withPromoteUser?: boolean;
  menus: readonly PopupMenuItem[];
};

type PopupMenuProps<P extends object> = PopupMenuParameters & { menuOptions?: MenuFactory<P> } & P;

/** The rows of a menu, without a sheet. Put them into a sheet of your own. */
export function PopupMenu<P extends object = object>(props: PopupMenuProps<P>) {
  const { menuOptions, userData, onClose, navigateTo } = props;
  // The rows don't change while the menu is open.
  const [{ menus, withPromoteUser }] = useState<ReturnType<MenuFactory>>(() => menuOptions?.(props) ?? { menus: [] });
  const idUser = userData?.id_user;
  // Guests have no subscription to load. So show them the premium offer immediately, if the menu has one.
  const [isPremiumOffered, setOffered] = useState(!idUser);

  useEffect(() => {
    if (!withPromoteUser || !idUser) return;
    void fetchAccountType(idUser).then((accountType) => setOffered(accountType === 'free'));
  }, [withPromoteUser, idUser]);

  const upgrade = () => {
    onClose?.();
    if (navigateTo) openMembership(navigateTo, 'Velumo Learn Popup');
  };

  return menus.map((item, index) => {
    const isOffer = withPromoteUser && isPremiumOffered && index === 0;
    const { type, name, textStyle, image, imageStyle, iconName, onPress, joinButton, isPremiumMenu }: PopupMenuItem = isOffer
      ? { ...item, name: 'Upgrade Premium', joinButton: true, onPress: upgrade }
      : item;
    if (type === 'separator') return <MenuLine key={index} color={GREY_CALM} />;
    if (isPremiumMenu && !isAndroid) return null;
    return (
      <MenuActionRow
        key={index}
        title={name}
        titleSize="medium"
        titleStyle={textStyle}
        image={image}
        imageSize={WP7}
        imageStyle={imageStyle}
        iconName={iconName}
        right={joinButton ? joinNow : undefined}
        onPress={onPress}
      />
    );
  });
}

const styles = StyleSheet.create({
  join: { paddingHorizontal: WP3, paddingVertical: WP105, borderRadius: WP100, backgroundColor: PALE_GREY },
});

const joinNow = (
  <View style={styles.join}>
    <Text size="tiny" weight={400} color={GUN_METAL}>
      Join Now
    </Text>
  </View>
);
