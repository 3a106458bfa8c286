import { PureComponent } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { WHITE } from '@/core/util/colors';
import { HP1 } from '@/core/util/sizes';

import { Sheet } from './Sheet';
import type { SheetPosition, SheetProps, SwipeDirection } from './Sheet';

interface ModalTriggerProps<P> {
  /** Opens the hidden sheet and closes the shown one; what it is given reaches the content as `payload`. */
  toggleModal: (payload?: P) => void;
  isVisible: boolean;
}

export interface ModalRenderProps<P> extends ModalTriggerProps<P> {
  /** Closes the sheet and goes on once it is gone: iOS shows no other one until then. */
  closeThen: (next: () => void) => void;
  /** Empty when the sheet was opened without one. */
  payload: Partial<P>;
}

const ANIMATIONS = { slideInUp: 'slide', slideOutDown: 'slide', fadeIn: 'fade', fadeOut: 'fade' } as const;
type Animation = keyof typeof ANIMATIONS;

export interface SharedModalProps<P> {
  /** Draws the trigger; nothing of the sheet is shown unless what it returns holds `modal`. */
  children: (trigger: ModalTriggerProps<P>, modal: ReactNode) => ReactNode;
  renderModalContent: (content: ModalRenderProps<P>) => ReactNode;
  position?: SheetPosition;
  /** Read once, when the component is created. */
  isVisible?: boolean;
  backgroundColor?: string;
  /** The content fills the whole layer, without colour and corners of its own. */
  unstyled?: boolean;
  style?: StyleProp<ViewStyle>;
  modalStyle?: StyleProp<ViewStyle>;
  /** True: a tap on the backdrop only calls `closeBackdropCallback`, and the sheet stays. */
  closeOnBackdrop?: boolean;
  closeBackdropCallback?: () => void;
  onClose?: () => void;
  /** In place of closing it with Android's back button. */
  onBack?: () => void;
}

interface ModalProps<P> extends SharedModalProps<P> {
  onShow?: () => void;
  swipeDirection?: SwipeDirection | 'none' | '' | null;
  animationIn?: Animation;
  animationOut?: Animation;
}

/** As a `Modal`'s children: one trigger, which is given what opens and closes the sheet. */
export const withTrigger =
  (triggerComponent: (toggleModal: () => void) => ReactNode) =>
  ({ toggleModal }: ModalTriggerProps<object>, modal: ReactNode): ReactNode => (
    <>
      {triggerComponent(() => toggleModal())}
      {modal}
    </>
  );

interface ModalState<P> {
  isVisible: boolean;
  payload: P | undefined;
}

/** The app's general sheet: the trigger that opens it stands in the screen, the content is the caller's. */
export class Modal<P = object, Props extends SharedModalProps<P> = ModalProps<P>> extends PureComponent<
  Props,
  ModalState<P>
> {
  state: ModalState<P> = { isVisible: this.props.isVisible ?? false, payload: undefined };

  private next: (() => void) | undefined;

  toggleModal = (payload?: P): void => {
    if (this.state.isVisible) this.props.onClose?.();
    else this.next = undefined;
    this.setState(({ isVisible }) => ({ isVisible: !isVisible, payload }));
  };

  closeThen = (next: () => void): void => {
    // Asked twice at once, it would open again.
    if (!this.state.isVisible || this.next) return;
    this.toggleModal();
    this.next = next;
  };

  _hidden = (): void => {
    const { next } = this;
    this.next = undefined;
    next?.();
  };

  _hide = (): void => this.setState({ isVisible: false });

  _backdrop = (): void => {
    if (this.props.closeOnBackdrop) this.props.closeBackdropCallback?.();
    else this.toggleModal();
  };

  _swipe = (): void => this.toggleModal();

  /** What the sheet under this generation does. */
  protected sheet(): Partial<SheetProps> {
    const { animationIn = 'slideInUp', animationOut = 'slideOutDown', swipeDirection = 'down', onShow }: ModalProps<P> =
      this.props;
    return {
      motionIn: ANIMATIONS[animationIn],
      motionOut: ANIMATIONS[animationOut],
      swipeDirection: swipeDirection && swipeDirection !== 'none' ? swipeDirection : undefined,
      onSwipe: this._swipe,
      onBackdrop: this._backdrop,
      onBack: this.props.onBack ?? this._hide,
      onShown: onShow,
    };
  }

  render(): ReactNode {
    const {
      children, renderModalContent, position = 'bottom', backgroundColor = WHITE, unstyled = false, style, modalStyle,
    } = this.props;
    const { isVisible, payload } = this.state;
    const trigger = { toggleModal: this.toggleModal, isVisible };

    return children(
      trigger,
      <Sheet
        isVisible={isVisible}
        position={position}
        layerStyle={modalStyle}
        panelStyle={[unstyled ? styles.unstyled : [styles.panel, { backgroundColor }], style]}
        onHidden={this._hidden}
        {...this.sheet()}
      >
        {renderModalContent({ ...trigger, closeThen: this.closeThen, payload: payload ?? {} })}
      </Sheet>,
    );
  }
}

const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: HP1, borderTopRightRadius: HP1 },
  unstyled: { width: '100%', height: '100%' },
});
