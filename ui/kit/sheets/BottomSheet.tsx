import { PureComponent } from 'react';
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { GREY_CALM_SEMI, WHITE } from '@/core/util/colors';

import { Sheet } from './Sheet';

/** The object that `innerRef` receives. */
export interface BottomSheetHandle {
  /** Moves the sheet to the height with this index in `snapPoints`. `snapTo(0)` opens the sheet completely. */
  snapTo: (index: number) => void;
}

interface BottomSheetProps {
  innerRef?: Ref<BottomSheetHandle>;
  /** The possible heights of the sheet, from completely open to closed. The last one must be 0 or less. */
  snapPoints: readonly number[];
  renderContent: (content: { closeBottomSheet: () => void }) => ReactNode;
  /** Time in milliseconds between the call of `closeBottomSheet` and the closing animation. */
  delay?: number;
  /** Shows a small handle at the top of the sheet. */
  showPanel?: boolean;
  backdropClose?: boolean;
  /** Has no effect: taps always reach the content, because the sheet itself only handles swipes. */
  enabledContentTapInteraction?: boolean;
  borderRadius?: number;
  onOpenStart?: () => void;
  onCloseEnd?: () => void;
}

interface BottomSheetState {
  index: number;
  isOpen: boolean;
}

/** A sheet with several possible heights. The screen opens it through `innerRef`. */
export class BottomSheet extends PureComponent<BottomSheetProps, BottomSheetState> {
  state: BottomSheetState = { index: this.props.snapPoints.length - 1, isOpen: false };

  _timer: ReturnType<typeof setTimeout> | undefined;

  componentDidMount(): void {
    this._giveHandle({ snapTo: this.snapTo });
  }

  componentWillUnmount(): void {
    clearTimeout(this._timer);
    this._giveHandle(null);
  }

  _giveHandle(handle: BottomSheetHandle | null): void {
    const { innerRef } = this.props;
    if (typeof innerRef === 'function') innerRef(handle);
    else if (innerRef) innerRef.current = handle;
  }

  _height(index: number): number {
    return Math.max(0, this.props.snapPoints[index] ?? 0);
  }

  snapTo = (index: number): void => {
    const last = this.props.snapPoints.length - 1;
    const next = Math.min(Math.max(index, 0), last);
    if (!this._height(this.state.index) && this._height(next)) this.props.onOpenStart?.();
    this.setState({ index: next });
  };

  closeBottomSheet = (): void => {
    clearTimeout(this._timer);
    this._timer = setTimeout(this._close, this.props.delay ?? 0);
  };

  _close = (): void => this.snapTo(this.props.snapPoints.length - 1);

  _swipe = (): void => this.snapTo(this.state.index + 1);

  _backdrop = (): void => {
    if (this.props.backdropClose && this.state.isOpen) this._close();
  };

  _opened = (): void => this.setState({ isOpen: true });

  _closed = (): void => this.setState({ isOpen: false }, this.props.onCloseEnd);

  render(): ReactNode {
    const { renderContent, showPanel = false, borderRadius = 0 } = this.props;
    const fullHeight = this._height(0);
    const height = this._height(this.state.index);
    return (
      <Sheet
        isVisible={height > 0}
        hiddenHeight={fullHeight - height}
        dimming={0.5}
        panelStyle={[styles.panel, { borderTopLeftRadius: borderRadius, borderTopRightRadius: borderRadius }]}
        swipeDirection="down"
        onSwipe={this._swipe}
        onBackdrop={this._backdrop}
        onBack={this._close}
        onShown={this._opened}
        onHidden={this._closed}
      >
        <View style={{ height: fullHeight }}>
          {showPanel ? <View style={styles.handle} /> : null}
          <View style={styles.content}>{renderContent({ closeBottomSheet: this.closeBottomSheet })}</View>
        </View>
      </Sheet>
    );
  }
}

const styles = StyleSheet.create({
  panel: { backgroundColor: WHITE, overflow: 'hidden' },
  handle: {
    alignSelf: 'center',
    width: 40,
    height: 6,
    marginTop: 8,
    marginBottom: 8,
    borderRadius: 4,
    backgroundColor: GREY_CALM_SEMI,
  },
  content: { flex: 1 },
});
