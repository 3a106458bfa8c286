import { PureComponent } from 'react';
import type { ReactNode } from 'react';

import type { Id } from '@/core/util/read';
import { MenuOptions } from '@/ui/kit/menus/MenuOptions';

import { WorkDeletion } from './WorkDeletion';

interface Props {
  /**
   * Renders the artworks. `openMenu` opens the menu of an artwork. Call it when the owner presses the artwork for a long
   * time.
   */
  children: (openMenu: (idJourney: Id) => void) => ReactNode;
}

interface State {
  /** The artwork to delete, while the dialog asks for confirmation. */
  idJourney?: Id;
}

/** Lets members delete their own artworks. Contains the menu, the confirmation dialog and the request. */
export class ArtworkDeletion extends PureComponent<Props, State> {
  state: State = {};

  /** The artwork whose menu was opened last. */
  _pressedId?: Id;

  _showConfirm = () => this.setState({ idJourney: this._pressedId });

  _forget = () => this.setState({ idJourney: undefined });

  _options = [{ title: 'Hapus', iconName: 'delete', opensDialog: true, onPress: this._showConfirm }];

  render() {
    return (
      <>
        <MenuOptions
          options={this._options}
          triggerComponent={(open) =>
            this.props.children((idJourney) => {
              this._pressedId = idJourney;
              open();
            })
          }
        />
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
