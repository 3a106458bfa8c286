import { ORANGE_BRIGHT } from '@/core/util/colors';

import type { NavigateTo } from '../screen/screenProps';
import type { MenuFactory, PopupMenuItem } from './PopupMenu';

interface FeatureRow<P> extends Pick<PopupMenuItem, 'image' | 'iconName'> {
  name: string;
  /** An action that only some screens give the menu; without it there is no such row. */
  getAction?: (given: P) => (() => void) | undefined;
  navigate?: (navigateTo: NavigateTo) => void;
}

export const FEEDBACK_ROW: FeatureRow<object> = {
  name: 'Feedback & Report',
  iconName: 'message-alert-outline',
  navigate: (navigateTo) => navigateTo('FeedbackScreen'),
};

/** What a free member is offered in place of this one. It isn't sold on iOS. */
const PREMIUM: PopupMenuItem = {
  type: 'menu',
  name: 'Premium',
  image: require('@/assets/icons/badgePremium.png'),
  textStyle: { color: ORANGE_BRIGHT, fontWeight: 500 },
  isPremiumMenu: true,
  joinButton: false,
};

/**
 * A menu from the table of its own rows. Each closes the menu first; the premium membership above them, unless it is not
 * promoted there, and "Tutup" below them are the same everywhere.
 */
export function featureMenu<P extends object = object>(
  rows: readonly FeatureRow<P>[],
  { isPromoting = true }: { isPromoting?: boolean } = {},
): MenuFactory<P> {
  return (given) => {
    const { onClose, closeThen, navigateTo } = given;
    const toItem = ({ getAction, navigate, ...item }: FeatureRow<P>): PopupMenuItem => ({
      type: 'menu',
      ...item,
      onPress: () => {
        const act = () => {
          getAction?.(given)?.();
          if (navigateTo) navigate?.(navigateTo);
        };
        if (getAction && closeThen) {
          closeThen(act);
        } else {
          onClose?.();
          act();
        }
      },
    });
    return {
      withPromoteUser: isPromoting,
      menus: [
        ...(isPromoting ? [PREMIUM] : []),
        ...rows.filter(({ getAction }) => !getAction || getAction(given)).map(toItem),
        { type: 'separator' },
        { type: 'menu', name: 'Tutup', iconName: 'close', onPress: onClose },
      ],
    };
  };
}
