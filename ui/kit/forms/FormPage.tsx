import { Children, Component } from 'react';
import type { ComponentProps, ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScrollView } from 'react-native';

import { dismissKeyboard } from '@/core/platform/keyboard';
import { PALE_GREY_TWO, WHITE } from '@/core/util/colors';
import { WP12, WP4, WP5 } from '@/core/util/sizes';

import { HeaderAction } from '../headers/HeaderAction';
import { HeaderNormal } from '../headers/HeaderNormal';
import { Container } from '../screen/Container';
import { MessageBar } from '../screen/MessageBar';
import { PageScroll } from '../screen/PageScroll';
import { Loader } from '../states/Loader';
import { ProgressLine } from '../tabs/ProgressLine';
import { SlidingPages } from '../tabs/SlidingPages';

import { ConfirmLeave } from './ConfirmLeave';

interface Props {
  title: string;
  /**
   * The button on the right of the header, which submits the form or opens its next step. Leave `action` out for a step
   * without a button. Set `isBusy` while the form is being sent. A spinner then replaces the button, and the fields are locked,
   * because later changes wouldn't be sent and would be lost when the form closes.
   */
  action?: { text: string; isEnabled: boolean; isBusy?: boolean; onPress: () => unknown };
  /** Changes the style of the back button. By default, it is a plain chevron. */
  back?: Pick<ComponentProps<typeof HeaderNormal>, `iconLeft${'' | 'Type' | 'Size' | 'Color' | 'Background'}`>;
  /** When and how to ask for confirmation before the form is closed. */
  leave: Omit<ComponentProps<typeof ConfirmLeave>, 'children'>;
  /** Shows a progress bar under the header. */
  progress?: ComponentProps<typeof ProgressLine>;
  /**
   * Shows the message bar under the header. Set this if the member can open another form from this one, because the other
   * form then confirms here that it was saved.
   */
  hasMessageBar?: boolean;
  /** Covers the whole screen with a spinner. Some forms use this instead of `action.isBusy`. */
  isLoading?: boolean;
  /** Index of the visible page, starting at 0. If this is set, each child is a separate page. */
  page?: number;
  /** Set this if the fields are inside `FormSection`s. The page then has no padding, because the sections have their own. */
  isSectioned?: boolean;
  /** Only for forms with a single page. */
  scrollRef?: Ref<ScrollView>;
  /** The fields, and the sheets that the form opens. If `page` is set, pass one child for each page. */
  children: ReactNode;
}

/**
 * The screen of a form, with a button in the header. It keeps the fields above the keyboard, and asks for confirmation
 * before unsaved input is lost.
 */
export class FormPage extends Component<Props> {
  _onAction = () => {
    dismissKeyboard();
    void this.props.action?.onPress();
  };

  _renderHeader(leave: () => void) {
    const { title, action, back, progress, hasMessageBar } = this.props;
    return (
      <HeaderNormal
        centered
        shadow
        text={title}
        {...back}
        iconLeftOnPress={leave}
        rightComponent={
          action?.isBusy ? (
            <View style={styles.busy}>
              <Loader isLoading size="mini" />
            </View>
          ) : (
            action && <HeaderAction text={action.text} isEnabled={action.isEnabled} onPress={this._onAction} />
          )
        }
      >
        {progress && <ProgressLine {...progress} />}
        {hasMessageBar && <MessageBar />}
      </HeaderNormal>
    );
  }

  /** Children that are null or false don't count as pages. */
  _pages(): readonly ReactNode[] {
    const { page, children } = this.props;
    return page === undefined ? [children] : Children.toArray(children);
  }

  _renderPage = (index: number) => {
    const { action, isSectioned, scrollRef } = this.props;
    const isLocked = action?.isBusy ?? false;
    return (
      <PageScroll
        ref={scrollRef}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
      >
        <View
          // Screen readers can press a button without a touch, so hide the fields from them, too.
          aria-hidden={isLocked}
          // Browsers can also focus a field with the keyboard, unless it is `inert`.
          {...{ inert: isLocked }}
          style={[styles.content, !isSectioned && styles.page, isLocked && styles.locked]}
        >
          {this._pages()[index]}
        </View>
      </PageScroll>
    );
  };

  render() {
    const { leave, isLoading, page, isSectioned } = this.props;
    const background = isSectioned ? PALE_GREY_TWO : WHITE;
    return (
      <ConfirmLeave {...leave}>
        {(onLeave) => (
          <Container
            colors={[background, background]}
            headerBackground={WHITE}
            isLoading={isLoading}
            renderHeader={() => this._renderHeader(onLeave)}
          >
            {page === undefined ? (
              this._renderPage(0)
            ) : (
              <SlidingPages index={page} count={this._pages().length} renderPage={this._renderPage} />
            )}
          </Container>
        )}
      </ConfirmLeave>
    );
  }
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  page: { padding: WP5, gap: WP4 },
  locked: { pointerEvents: 'none' },
  // As wide as the button that the spinner replaces, so that the title doesn't move.
  busy: { width: WP12, alignItems: 'center' },
});
