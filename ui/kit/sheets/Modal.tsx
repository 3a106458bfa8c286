import { PureComponent } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { WHITE } from '@/core/util/colors';
import { HP1 } from '@/core/util/sizes';

import { Sheet } from './Sheet';
import type { SheetPosition, SheetProps } from './Sheet';
import type { SwipeDirection } from './swipeResponder';

interface ModalTriggerProps<P> {
  /** Opens the sheet. `renderModalContent` receives the `payload`. */
  toggleModal: (payload?: P) => void;
  isVisible: boolean;
}

export interface ModalRenderProps<P> {
  /** Closes the sheet. Does nothing if it is already closed. */
  toggleModal: () => void;
  isVisible: boolean;
  /** Closes the sheet. Calls `next` after the sheet has disappeared, because iOS can't open another sheet before that. */
  closeThen: (next: () => void) => void;
  /** Empty if the sheet was opened without a payload. */
  payload: Partial<P>;
}

const ANIMATIONS = { slideInUp: 'slide', slideOutDown: 'slide', fadeIn: 'fade', fadeOut: 'fade' } as const;
type Animation = keyof typeof ANIMATIONS;

export interface ModalProps<P> {
  /** Renders the element that opens the sheet. The result must also contain `modal`. Otherwise, the sheet is never shown. */
  children: (trigger: ModalTriggerProps<P>, modal: ReactNode) => ReactNode;
  renderModalContent: (content: ModalRenderProps<P>) => ReactNode;
  position?: SheetPosition;
  /** True if the sheet is open at first. Later changes of this prop have no effect. */
  isVisible?: boolean;
  backgroundColor?: string;
  /** If true, the content has no background colour and no round corners, and fills the screen except for the margins. */
  unstyled?: boolean;
  style?: StyleProp<ViewStyle>;
  modalStyle?: StyleProp<ViewStyle>;
  dimming?: SheetProps['dimming'];
  /** Contrary to its name: if true, a tap on the backdrop doesn't close the sheet, and only calls `closeBackdropCallback`. */
  closeOnBackdrop?: boolean;
  closeBackdropCallback?: () => void;
  /** Not called if the back button, the Escape key or VoiceOver's escape gesture closes the sheet. */
  onClose?: () => void;
  /**
   * Called by the back button of Android and of browsers, by the Escape key, and by VoiceOver's escape gesture. By default,
   * each of them closes the sheet.
   */
  onBack?: () => void;
  onShow?: () => void;
  swipeDirection?: SwipeDirection | 'none' | '' | null;
  animationIn?: Animation;
  animationOut?: Animation;
}

/**
 * Creates the `children` of a `Modal` with a single trigger element. `triggerComponent` receives the function that opens the
 * sheet.
 */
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

/** The app's general sheet. `children` renders the element that opens it, and `renderModalContent` its content. */
export class Modal<P = object> extends PureComponent<ModalProps<P>, ModalState<P>> {
  state: ModalState<P> = { isVisible: this.props.isVisible ?? false, payload: undefined };

  _next: (() => void) | undefined;

  open = (payload?: P): void => this.setState({ isVisible: true, payload });

  close = (): void => {
    if (!this.state.isVisible) return;
    this.props.onClose?.();
    this.setState({ isVisible: false, payload: undefined });
  };

  closeThen = (next: () => void): void => {
    if (!this.state.isVisible) return;
    this.close();
    this._next = next;
  };

  _hidden = (): void => {
    const { _next: next } = this;
    this._next = undefined;
    next?.();
  };

  _backdrop = (): void => {
    if (this.props.closeOnBackdrop) this.props.closeBackdropCallback?.();
    else this.close();
  };

  _hide = (): void => this.setState({ isVisible: false });

  render(): ReactNode {
    const {
      children,
      renderModalContent,
      position = 'bottom',
      backgroundColor = WHITE,
      unstyled = false,
      style,
      modalStyle,
      dimming,
      animationIn = 'slideInUp',
      animationOut = 'slideOutDown',
      swipeDirection = 'down',
      onShow,
      onBack = this._hide,
    } = this.props;
    const { isVisible, payload } = this.state;

    return children(
      { toggleModal: this.open, isVisible },
      <Sheet
        isVisible={isVisible}
        position={position}
        motionIn={ANIMATIONS[animationIn]}
        motionOut={ANIMATIONS[animationOut]}
        dimming={dimming}
        layerStyle={modalStyle}
        panelStyle={[unstyled ? styles.unstyled : [styles.panel, { backgroundColor }], style]}
        swipeDirection={swipeDirection && swipeDirection !== 'none' ? swipeDirection : undefined}
        onSwipe={this.close}
        onBackdrop={this._backdrop}
        onBack={onBack}
        onShown={onShow}
        onHidden={this._hidden}
      >
        {renderModalContent({ toggleModal: this.close, isVisible, closeThen: this.closeThen, payload: payload ?? {} })}
      </Sheet>,
    );
  }
}

const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: HP1, borderTopRightRadius: HP1 },
  unstyled: { width: '100%', height: '100%' },
});
