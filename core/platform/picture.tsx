import { Image } from 'expo-image';
import { useContext, useState } from 'react';
import { View } from 'react-native';
import type { ImageStyle, StyleProp } from 'react-native';

import { DeferImages } from '@/core/util/DeferImages';
import { RetryListener } from '@/core/util/retrySignal';
import { toHttpsUrl } from '@/core/util/toHttpsUrl';

/** A picture shipped with the app (a number on phones, a record in browsers) or a remote one. */
export type PictureSource = number | { readonly uri?: string | null };

export interface PictureProps {
  source: PictureSource;
  /** "cover" fills the frame and crops, "contain" shows the whole picture; neither ever stretches. */
  fit?: 'cover' | 'contain';
  /** Its natural size, once it is there. */
  onLoad?: (size: { width: number; height: number }) => void;
  /** The caller then sees to another try, too. */
  onError?: () => void;
  accessibilityLabel?: string;
  style?: StyleProp<ImageStyle>;
}

export function Picture({ source, fit = 'cover', onLoad, onError, accessibilityLabel, style }: PictureProps) {
  const isFar = useContext(DeferImages);
  const url = isFar || typeof source === 'number' ? undefined : (source.uri ?? undefined);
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
      // A cached copy is used whatever its age.
      cachePolicy="memory-disk"
      recyclingKey={url}
      onLoad={onLoad && (({ source: loaded }) => onLoad(loaded))}
      onError={onError ?? (() => setFailed(url))}
      accessibilityLabel={accessibilityLabel}
      style={style}
    />
  );
}
