import { createRef, PureComponent } from 'react';
import type { ReactNode } from 'react';

import { TapArea } from '@/core/util/TapArea';
import { Modal } from '@/ui/kit/sheets/Modal';
import type { ModalProps } from '@/ui/kit/sheets/Modal';
import type { SheetMotion } from '@/ui/kit/sheets/Sheet';

interface ModalV2Props<P> extends Omit<
  ModalProps<P>,
  'animationIn' | 'animationOut' | 'dimming' | 'onBack' | 'onShow' | 'swipeDirection'
> {
  animationType?: SheetMotion;
}

/**
 * Works like `Modal`, but a swipe doesn't close the sheet. By default, any tap closes it, even a tap on the sheet itself.
 * Only taps on buttons and other controls don't.
 */
export class ModalV2<P = object> extends PureComponent<ModalV2Props<P>> {
  readonly _modal = createRef<Modal<P>>();

  _close = (): void => this._modal.current?.close();

  _back = (): void => {
    const { closeOnBackdrop, closeBackdropCallback } = this.props;
    if (closeOnBackdrop) closeBackdropCallback?.();
    else this._close();
  };

  render(): ReactNode {
    const {
      animationType = 'slide',
      closeOnBackdrop,
      closeBackdropCallback: _callback,
      renderModalContent,
      ...modal
    } = this.props;
    return (
      <Modal<P>
        ref={this._modal}
        {...modal}
        dimming={0.75}
        swipeDirection="none"
        animationIn={animationType === 'fade' ? 'fadeIn' : 'slideInUp'}
        animationOut={animationType === 'fade' ? 'fadeOut' : 'slideOutDown'}
        closeOnBackdrop={closeOnBackdrop}
        onBack={this._back}
        renderModalContent={(content) => (
          <>
            {!closeOnBackdrop && <TapArea onTap={this._close} />}
            {renderModalContent(content)}
          </>
        )}
      />
    );
  }
}
