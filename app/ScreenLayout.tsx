import { Suspense } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScreenArrival } from '@/core/platform/screenArrival';
import { WHITE } from '@/core/util/colors';
import { Loader } from '@/ui/kit/states/Loader';

/** Around every screen of a stack: waits while the screen's file is still being fetched. */
export const ScreenLayout = ({ children }: { children: ReactNode }) => (
  <ScreenArrival>
    <Suspense
      fallback={
        <View style={styles.waiting}>
          <Loader isLoading />
        </View>
      }
    >
      {children}
    </Suspense>
  </ScreenArrival>
);

const styles = StyleSheet.create({ waiting: { flex: 1, backgroundColor: WHITE } });
