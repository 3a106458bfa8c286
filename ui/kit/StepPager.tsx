import { PureComponent } from 'react';
import type { ComponentType } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { dismissKeyboard } from '@/core/platform/keyboard';
import { isBrowser } from '@/core/platform/system';
import { WP100 } from '@/core/util/sizes';

interface Props {
  pages: readonly ComponentType[];
  /** The number of the page in front, from 1. */
  page: number;
}

interface Place {
  page: number;
  /** How many widths to the right of the first page that was shown. */
  column: number;
}

interface State {
  shown: Place;
  /** On its way out. */
  left: Place | null;
}

const MOVE = { duration: 350, easing: Easing.inOut(Easing.ease), useNativeDriver: !isBrowser };

/**
 * Pages side by side, of which one is shown. All live as long as the pager, so that each keeps what it holds; the others
 * aren't drawn, which also keeps the focus and screen readers out of them.
 */
export class StepPager extends PureComponent<Props, State> {
  static getDerivedStateFromProps({ page }: Props, { shown }: State): Partial<State> | null {
    if (page === shown.page) return null;
    // A page that is further away still comes in from the side, without those in between flying by.
    return { shown: { page, column: shown.column + Math.sign(page - shown.page) }, left: shown };
  }

  state: State = { shown: { page: this.props.page, column: 0 }, left: null };

  private readonly offset = new Animated.Value(0);

  componentDidUpdate(_props: Props, { shown }: State) {
    const { column } = this.state.shown;
    if (column === shown.column) return;
    dismissKeyboard();
    Animated.timing(this.offset, { toValue: -column * WP100, ...MOVE }).start(({ finished }) => {
      if (finished) this.setState({ left: null });
    });
  }

  componentWillUnmount() {
    this.offset.stopAnimation();
  }

  render() {
    const { shown, left } = this.state;
    return (
      <View style={styles.pager}>
        <Animated.View style={[styles.pages, { transform: [{ translateX: this.offset }] }]}>
          {this.props.pages.map((Page, index) => {
            const place = [shown, left].find((one) => one?.page === index + 1);
            return (
              <View key={index} style={[styles.page, place ? { left: place.column * WP100 } : styles.away]}>
                <Page />
              </View>
            );
          })}
        </Animated.View>
        {left ? <View style={styles.shield} /> : null}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  pager: { flex: 1, overflow: 'hidden' },
  pages: { flex: 1 },
  page: { position: 'absolute', top: 0, bottom: 0, width: WP100 },
  away: { display: 'none' },
  // Takes every touch while a page moves.
  shield: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
});
