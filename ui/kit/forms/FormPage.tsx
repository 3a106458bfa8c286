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
import { PageScroll } from '../screen/PageScroll';
import { Loader } from '../states/Loader';
import { ProgressLine } from '../tabs/ProgressLine';
import { SlidingPages } from '../tabs/SlidingPages';
import { ConfirmLeave } from './ConfirmLeave';

interface Props {
  title: string;
  /** The step that the form leads to, at the right of its header. A spinner stands there while it is `busy`. Some steps have none. */
  action?: { text: string; isEnabled: boolean; busy?: boolean; onPress: () => unknown };
  /** Another look of the way back than the plain chevron. */
  back?: Pick<ComponentProps<typeof HeaderNormal>, `iconLeft${'' | 'Type' | 'Size' | 'Color' | 'Background'}`>;
  /** What is asked before the form is left. */
  leave: Omit<ComponentProps<typeof ConfirmLeave>, 'children'>;
  /** Draws a line under the header. */
  progress?: ComponentProps<typeof ProgressLine>;
  /** Covers the form, as while it is sent. */
  isLoading?: boolean;
  /** With several children each is a page, and this one is in front, from 0. */
  page?: number;
  /** The fields stand in sections, which reach from edge to edge. */
  isSectioned?: boolean;
  /** Of a form with one page. */
  scrollRef?: Ref<ScrollView>;
  /** The fields, or the pages with fields; sheets that the form opens stand among them. */
  children: ReactNode;
}

/** The screen of a form: its step in the header, fields that stay above the keyboard, and a question before it is lost. */
export class FormPage extends Component<Props> {
  _onAction = () => {
    dismissKeyboard();
    void this.props.action?.onPress();
  };

  _renderHeader(leave: () => void) {
    const { title, action, back, progress } = this.props;
    return (
      <HeaderNormal
        centered
        shadow
        text={title}
        {...back}
        iconLeftOnPress={leave}
        rightComponent={
          action?.busy ? (
            <View style={styles.busy}>
              <Loader isLoading size="mini" />
            </View>
          ) : (
            action && <HeaderAction text={action.text} isEnabled={action.isEnabled} onPress={this._onAction} />
          )
        }
      >
        {progress && <ProgressLine {...progress} />}
      </HeaderNormal>
    );
  }

  /** A page that is left out takes no place. */
  _pages(): readonly ReactNode[] {
    const { page, children } = this.props;
    return page === undefined ? [children] : Children.toArray(children);
  }

  _renderPage = (index: number) => (
    <PageScroll
      ref={this.props.scrollRef}
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={!this.props.isSectioned && styles.page}
    >
      {this._pages()[index]}
    </PageScroll>
  );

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
  page: { padding: WP5, gap: WP4 },
  // As wide as the step that it stands for, so that the title keeps its place.
  busy: { width: WP12, alignItems: 'center' },
});
