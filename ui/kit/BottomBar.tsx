import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { WHITE } from '@/core/util/colors';
import { WP2, WP3, WP4 } from '@/core/util/sizes';

import { SHADOW_STYLE } from './sharedStyles';

/** Stays at the lower edge of a page that scrolls, with the page's main button. */
export const BottomBar = ({ children }: { children: ReactNode }) => (
  <SafeAreaInsetsContext.Consumer>
    {(insets) => (
      <View
        style={[
          SHADOW_STYLE.shadowBold,
          { gap: WP2, paddingHorizontal: WP4, paddingTop: WP3, paddingBottom: WP3 + (insets?.bottom ?? 0), backgroundColor: WHITE },
        ]}
      >
        {children}
      </View>
    )}
  </SafeAreaInsetsContext.Consumer>
);
