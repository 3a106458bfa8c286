import type { ReactNode } from 'react';

import type { ScreenNavigation, ScreenRoute } from '@/ui/kit/screen/screenProps';

export interface KitPage {
  title: string;
  /** Receives the navigation props, for pages that show a screen of the app. */
  render: (screen: { navigation: ScreenNavigation; route: ScreenRoute }) => ReactNode;
  /** True if the page renders its own container and header, like a screen of the app. */
  bare?: boolean;
}
