import { Component } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { isBrowser } from '@/core/platform/system';
import { PALE_BLUE, REDDISH, SHIP_GREY_CALM } from '@/core/util/colors';
import { WP100, WP305 } from '@/core/util/sizes';

import { HeaderShadow } from './HeaderShadow';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface Tab {
  title?: string;
  text?: string;
}

interface Props {
  routes: readonly Tab[];
  activeIndex: number;
  onPress: (index: number) => void;
}

/** Text tabs over a screen's lists, as wide as the window. The screen owns the active index. */
export class CustomTabBar extends Component<Props> {
  _borderPosition = new Animated.Value(this._left());

  componentDidUpdate() {
    // Runs to where the line already is when the index is the same.
    Animated.timing(this._borderPosition, { toValue: this._left(), duration: 100, useNativeDriver: !isBrowser }).start();
  }

  _left(): number {
    return (WP100 / this.props.routes.length) * this.props.activeIndex;
  }

  render() {
    const { routes, activeIndex, onPress } = this.props;
    return (
      <View style={styles.bar}>
        <View style={styles.row} role="tablist">
          {routes.map(({ title, text }, index) => (
            <Touchable
              key={`custom-tab-bar-${index}`}
              role="tab"
              selected={index === activeIndex}
              onPress={() => onPress(index)}
              style={styles.tab}
            >
              <Text centered size="xmini" weight={600} color={index === activeIndex ? REDDISH : SHIP_GREY_CALM}>
                {title || text}
              </Text>
            </Touchable>
          ))}
          <Animated.View
            style={[styles.line, { width: WP100 / routes.length, transform: [{ translateX: this._borderPosition }] }]}
          />
        </View>
        <HeaderShadow />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // Above the list below it, where its shadow falls.
  bar: { zIndex: 1 },
  row: { flexDirection: 'row' },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: WP305,
    borderBottomWidth: 1,
    borderBottomColor: PALE_BLUE,
  },
  line: { position: 'absolute', left: 0, bottom: 0, height: 2, backgroundColor: REDDISH, pointerEvents: 'none' },
});
