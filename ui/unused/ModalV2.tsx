import { ModalBase } from '@/ui/kit/sheets/Modal';
import type { SharedModalProps } from '@/ui/kit/sheets/Modal';
import type { SheetMotion, SheetProps } from '@/ui/kit/sheets/Sheet';

interface ModalV2Props<P> extends SharedModalProps<P> {
  animationType?: SheetMotion;
}

/**
 * Works like `Modal`, but a swipe doesn't close the sheet. By default, any tap closes it, even a tap on the sheet itself.
 * Only taps on buttons and other controls don't.
 */
export class ModalV2<P = object> extends ModalBase<P, ModalV2Props<P>> {
  _tap = (): void => {
    if (!this.props.closeOnBackdrop) this.close();
  };

  _sheet(): Partial<SheetProps> {
    return {
      motionIn: this.props.animationType ?? 'slide',
      dimming: 0.75,
      onBackdrop: this._tap,
      onPanel: this._tap,
      onBack: this._backdrop,
    };
  }
}
