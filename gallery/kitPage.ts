import type { ReactNode } from 'react';

import type { ScreenNavigation, ScreenRoute } from '@/ui/kit/screen/screenProps';

export interface KitPage {
  title: string;
  /** Renders the content of the page. If this is a screen of the app, pass it the navigation props. */
  render: (screen: { navigation: ScreenNavigation; route: ScreenRoute }) => ReactNode;
  /** True if the page renders its own container and header, like a screen of the app. */
  bare?: boolean;
}
