import { createRef, PureComponent } from 'react';
import type { ReactNode } from 'react';
import { StatusBar } from 'react-native';

import type { PickedPhoto } from '@/core/platform/photos';
import { isIos } from '@/core/util/system';
import { Modal, withTrigger } from '@/ui/kit/sheets/Modal';

import { choosePhoto } from './choosePhoto';
import type { PhotoSource, PhotoOptions } from './choosePhoto';

interface PhotoSheetProps {
  options: PhotoOptions;
  onPicked: (picture: PickedPhoto) => void;
  renderRows: (choose: (source: PhotoSource) => void, close: () => void) => ReactNode;
  /** Renders the button that opens the sheet. The button must call `open`. */
  children: (open: () => void) => ReactNode;
}

/**
 * A sheet in which the member chooses the source of a picture, for example the camera. The sheet stays open behind the
 * system's picker, and closes after the picker has closed.
 */
export class PhotoSheet extends PureComponent<PhotoSheetProps> {
  readonly _sheet = createRef<Modal>();

  _close = () => this._sheet.current?.close();

  _choose = async (source: PhotoSource) => {
    // On iOS, hide the status bar, because it would be visible through the system's picker.
    if (isIos) StatusBar.setHidden(true);
    const picture = await choosePhoto(source, this.props.options);
    if (isIos) StatusBar.setHidden(false);
    this._close();
    if (picture) this.props.onPicked(picture);
  };

  render() {
    const { renderRows, children } = this.props;
    return (
      <Modal ref={this._sheet} renderModalContent={() => renderRows((source) => void this._choose(source), this._close)}>
        {withTrigger(children)}
      </Modal>
    );
  }
}
