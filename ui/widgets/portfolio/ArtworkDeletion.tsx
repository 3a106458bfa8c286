import { PureComponent } from 'react';
import type { ReactNode } from 'react';

import type { UserRecord } from '@/core/api/records/userRecord';
import type { Id } from '@/core/util/read';
import { featureMenu } from '@/ui/kit/menus/featureMenu';
import { PopupMenu } from '@/ui/kit/menus/PopupMenu';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Modal } from '@/ui/kit/sheets/Modal';

import { WorkDeletion } from './WorkDeletion';

interface MenuProps {
  /** Opens the confirmation dialog. */
  onDelete?: () => void;
}

const MENU_ROWS = featureMenu<MenuProps>([{ name: 'Hapus', iconName: 'delete', getAction: ({ onDelete }) => onDelete }], {
  isPromoting: false,
});

interface Props {
  userData: UserRecord;
  navigateTo: NavigateTo;
  /**
   * Renders the artworks. `openMenu` opens the menu of an artwork. Call it when the owner presses the artwork for a long
   * time.
   */
  children: (openMenu: (idJourney: Id) => void) => ReactNode;
}

interface State {
  idJourney?: Id;
}

/** Lets members delete their own artworks. Contains the menu, the confirmation dialog and the request. */
export class ArtworkDeletion extends PureComponent<Props, State> {
  state: State = {};

  _forget = () => this.setState({ idJourney: undefined });

  render() {
    const { userData, navigateTo, children } = this.props;
    return (
      <>
        <Modal<{ idJourney: Id }>
          swipeDirection="none"
          renderModalContent={({ toggleModal, closeThen, payload: { idJourney } }) => (
            <PopupMenu<MenuProps>
              menuOptions={MENU_ROWS}
              userData={userData}
              navigateTo={navigateTo}
              onClose={() => toggleModal()}
              closeThen={closeThen}
              onDelete={() => this.setState({ idJourney })}
            />
          )}
        >
          {({ toggleModal }, modal) => (
            <>
              {children((idJourney) => toggleModal({ idJourney }))}
              {modal}
            </>
          )}
        </Modal>
        <WorkDeletion
          idJourney={this.state.idJourney}
          title="Hapus Artwork"
          question="Apakah kamu yakin untuk menghapus secara permanen artwork ini?"
          keepText="Batalkan"
          deleteText="Hapus"
          onClose={this._forget}
        />
      </>
    );
  }
}
