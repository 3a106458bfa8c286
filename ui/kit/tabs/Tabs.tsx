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
  /** Only the bar changes the page. */
  noSwipe?: boolean;
  /** As high as the page in front, inside a screen that scrolls as a whole. Otherwise each page scrolls by itself. */
  fitsPage?: boolean;
  variant?: TabBarVariant;
  /** Between the bar and the pages. */
  children?: ReactNode;
}

/** Pages under a bar of tabs. A page is made when it is first shown, and keeps what it holds from then on. */
export const Tabs = ({ tabs, index, onIndexChange, renderPage, noSwipe, fitsPage, variant, children }: Props) => (
  <View style={!fitsPage && styles.full}>
    <CustomTabBar routes={tabs} activeIndex={index} onPress={onIndexChange} variant={variant} />
    {children}
    <SlidingPages
      index={index}
      count={tabs.length}
      renderPage={renderPage}
      onSwipe={noSwipe ? undefined : onIndexChange}
      fitsPage={fitsPage}
    />
  </View>
);

const styles = StyleSheet.create({ full: { flex: 1 } });
