import { CustomTabBar } from '@/ui/kit/tabs/CustomTabBar';

import { TABS } from '../searchTables';
import type { TabType } from '../searchTables';

interface Props {
  activeTab: TabType;
  onTabPress: (type: TabType) => void;
}

/** Tabs for the kinds of search results. */
export const SearchTabs = ({ activeTab, onTabPress }: Props) => (
  <CustomTabBar
    variant="labels"
    routes={TABS}
    activeIndex={TABS.findIndex(({ type }) => type === activeTab)}
    onPress={(index) => {
      const tab = TABS[index];
      if (tab) onTabPress(tab.type);
    }}
  />
);
