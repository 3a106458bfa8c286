import { Suspense } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScreenTransition } from '@/core/platform/screenTransition';
import { WHITE } from '@/core/util/colors';
import { ErrorBoundary } from '@/ui/kit/states/ErrorBoundary';
import { Loader } from '@/ui/kit/states/Loader';

import { ScreenFailed } from './ScreenFailed';

/**
 * Wraps every screen of a stack. Shows a spinner while the screen's file is loading, and an error page if the screen fails
 * to render.
 */
export const ScreenLayout = ({ children }: { children: ReactNode }) => (
  <ScreenTransition>
    <ErrorBoundary fallback={(retry) => <ScreenFailed onReload={retry} />}>
      <Suspense
        fallback={
          <View style={styles.waiting}>
            <Loader isLoading />
          </View>
        }
      >
        {children}
      </Suspense>
    </ErrorBoundary>
  </ScreenTransition>
);

const styles = StyleSheet.create({ waiting: { flex: 1, backgroundColor: WHITE } });
