import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CustomTabBar } from './CustomTabBar';
import type { Tab, TabBarVariant } from './CustomTabBar';
import { SlidingPages } from './SlidingPages';

interface Props {
  tabs: readonly Tab[];
  index: number;
  onIndexChange: (index: number) => void;
  renderPage: (index: number) => ReactNode;
  /** The member can only change the page with the tab bar, not with a swipe. */
  noSwipe?: boolean;
  /**
   * If true, this component is as high as the content of the selected tab. Use it if the whole screen scrolls, including the
   * tab bar. By default, the content of each tab scrolls separately.
   */
  fitsPage?: boolean;
  variant?: TabBarVariant;
  /** Content between the tab bar and the pages. */
  children?: ReactNode;
}

/** A tab bar with pages below it. A page is mounted when it is first shown, and keeps its state from then on. */
export const Tabs = ({ tabs, index, onIndexChange, renderPage, noSwipe, fitsPage, variant, children }: Props) => (
  <View style={!fitsPage && styles.full}>
    <CustomTabBar routes={tabs} activeIndex={index} onPress={onIndexChange} variant={variant} />
    {children}
    <SlidingPages
      index={index}
      count={tabs.length}
      renderPage={renderPage}
      onIndexChange={noSwipe ? undefined : onIndexChange}
      fitsPage={fitsPage}
    />
  </View>
);

const styles = StyleSheet.create({ full: { flex: 1 } });
