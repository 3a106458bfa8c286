import type { UserRecord } from '@/core/api/records/userRecord';
import { restrictedAction } from '@/core/util/restrictedAction';

import { HeaderIcon } from '../headers/HeaderIcon';
import type { NavigateTo } from '../screen/screenProps';
import { Modal, withTrigger } from '../sheets/Modal';

import { PopupMenu } from './PopupMenu';
import type { MenuFactory } from './PopupMenu';

/** `P` contains the additional props that the rows of this menu need. */
type Props<P extends object> = P & {
  menu: MenuFactory<P>;
  userData: UserRecord;
  navigateTo: NavigateTo;
  /** If true, guests can open the menu, too. If not, the button sends them to the sign-in. */
  isForGuests?: boolean;
  isCircled?: boolean;
};

/** The button with three dots on the right of a header. It opens the given `menu`. */
export function MenuButton<P extends object = object>(props: Props<P>) {
  const { menu, userData, navigateTo, isForGuests = false, isCircled } = props;
  return (
    <Modal
      swipeDirection="none"
      renderModalContent={({ toggleModal, closeThen }) => (
        <PopupMenu<P> {...props} menuOptions={menu} onClose={() => toggleModal()} closeThen={closeThen} />
      )}
    >
      {withTrigger((toggle) => (
        <HeaderIcon
          name="dots-three-horizontal"
          accessibilityLabel="Opsi lainnya"
          isCircled={isCircled}
          onPress={isForGuests ? toggle : restrictedAction({ action: toggle, userData, navigateTo })}
        />
      ))}
    </Modal>
  );
}
