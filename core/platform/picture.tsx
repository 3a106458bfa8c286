import { Image } from 'expo-image';
import { useContext, useState } from 'react';
import { View } from 'react-native';
import type { ImageStyle, StyleProp } from 'react-native';

import { DeferImages } from '@/core/util/DeferImages';
import { RetryListener } from '@/core/util/retrySignal';
import { toHttpsUrl } from '@/core/util/toHttpsUrl';

/** A bundled picture (a number on phones, an object in browsers) or a remote picture. */
export type PictureSource = number | { readonly uri?: string | null };

export interface PictureProps {
  source: PictureSource;
  /** "cover" fills the frame and crops the picture. "contain" shows the whole picture. Neither of them distorts it. */
  fit?: 'cover' | 'contain';
  /** Called with the original size of the picture. */
  onLoad?: (size: { width: number; height: number }) => void;
  /** By default, a picture that couldn't be loaded is loaded again later. With `onError`, the caller must do this. */
  onError?: () => void;
  accessibilityLabel?: string;
  style?: StyleProp<ImageStyle>;
}

export function Picture({ source, fit = 'cover', onLoad, onError, accessibilityLabel, style }: PictureProps) {
  const isDeferred = useContext(DeferImages);
  const url = isDeferred || typeof source === 'number' ? undefined : (source.uri ?? undefined);
  const [failed, setFailed] = useState<string>();
  if (url && url === failed) {
    return (
      <View style={style}>
        <RetryListener onRetry={() => setFailed(undefined)} />
      </View>
    );
  }
  return (
    <Image
      source={typeof source === 'number' ? source : url ? { uri: toHttpsUrl(url) } : undefined}
      contentFit={fit}
      // Use a cached picture regardless of its age.
      cachePolicy="memory-disk"
      recyclingKey={url}
      onLoad={onLoad && (({ source: loaded }) => onLoad(loaded))}
      onError={onError ?? (() => setFailed(url))}
      accessibilityLabel={accessibilityLabel}
      style={style}
    />
  );
}
