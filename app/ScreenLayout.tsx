import { Suspense } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { WHITE } from '@/core/util/colors';
import { Loader } from '@/ui/kit/Loader';

/** Waits for a screen whose file is still being fetched. */
export const ScreenLayout = ({ children }: { children: ReactNode }) => (
  <Suspense
    fallback={
      <View style={styles.waiting}>
        <Loader isLoading />
      </View>
    }
  >
    {children}
  </Suspense>
);

const styles = StyleSheet.create({ waiting: { flex: 1, backgroundColor: WHITE } });
