import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LOADER_SIZE } from '@/core/util/sizes';
import type { LoaderSize } from '@/core/util/sizes';

import { Image } from '../pictures/Image';
import { Text } from '../texts/Text';

interface LoaderProps {
  isLoading?: boolean;
  size?: LoaderSize;
  children?: ReactNode;
}

/** Shows an animated image while loading, and its children afterwards. */
export function Loader({ isLoading = false, size = 'small', children }: LoaderProps) {
  if (!isLoading)
    return (
      children ?? (
        <Text centered size="mini">
          Varirav!!!
        </Text>
      )
    );
  return (
    <View style={styles.container} accessibilityRole="progressbar" accessibilityLabel="Memuat">
      <Image source={require('@/assets/loading.gif')} imageStyle={{ width: LOADER_SIZE[size] }} aspectRatio={1} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
