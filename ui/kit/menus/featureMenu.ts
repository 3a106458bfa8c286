import { ORANGE_BRIGHT } from '@/core/util/colors';

import type { NavigateTo } from '../screen/screenProps';

import type { MenuFactory, PopupMenuItem } from './PopupMenu';

interface FeatureRow<P> extends Pick<PopupMenuItem, 'image' | 'iconName'> {
  name: string;
  /**
   * Returns the action of the row. If it returns `undefined`, the row is hidden, because the screen doesn't support that
   * action.
   */
  getAction?: (parameters: P) => (() => void) | undefined;
  navigate?: (navigateTo: NavigateTo) => void;
}

export const FEEDBACK_ROW: FeatureRow<object> = {
  name: 'Feedback & Report',
  iconName: 'message-alert-outline',
  navigate: (navigateTo) => navigateTo('FeedbackScreen'),
};

/**
 * The first row of a menu. For free members and guests, `PopupMenu` changes its name to "Upgrade Premium" and adds the
 * label "Join Now". The row isn't shown on iOS, where the membership isn't sold.
 */
const PREMIUM: PopupMenuItem = {
  type: 'menu',
  name: 'Premium',
  image: require('@/assets/icons/badgePremium.png'),
  textStyle: { color: ORANGE_BRIGHT, fontWeight: 500 },
  isPremiumMenu: true,
};

/**
 * Creates a menu that contains `rows`. Above them is a row for the premium membership, and below them is "Tutup" (Close). When
 * the member presses a row, the menu closes before the action of this row starts.
 */
export function featureMenu<P extends object = object>(rows: readonly FeatureRow<P>[]): MenuFactory<P> {
  return (parameters) => {
    const { onClose, closeThen, navigateTo } = parameters;
    const toItem = ({ getAction, navigate, ...item }: FeatureRow<P>): PopupMenuItem => ({
      type: 'menu',
      ...item,
      onPress: () => {
        const act = () => {
          getAction?.(parameters)?.();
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
      withPromoteUser: true,
      menus: [
        PREMIUM,
        ...rows.filter(({ getAction }) => !getAction || getAction(parameters)).map(toItem),
        { type: 'separator' },
        { type: 'menu', name: 'Tutup', iconName: 'close', onPress: onClose },
      ],
    };
  };
}
