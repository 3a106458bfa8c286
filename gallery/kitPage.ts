import type { ReactNode } from 'react';

import type { ScreenNavigation, ScreenRoute } from '@/ui/kit/screen/screenProps';

/** One page of the gallery. */
export interface KitPage {
  title: string;
  /** A screen of the app takes what it is given here as its properties. */
  render: (screen: { navigation: ScreenNavigation; route: ScreenRoute }) => ReactNode;
  /** The page draws its own frame and header, like a screen of the app. */
  bare?: boolean;
}
