import { Image } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

import { secured } from './secured';

/** A picture shipped with the app (a number on phones, a record in browsers) or a remote one. */
export type PictureSource = number | { readonly uri?: string | null };

export interface PictureProps {
  source: PictureSource;
  /** "cover" fills the frame and crops, "contain" shows the whole picture; neither ever stretches. */
  fit?: 'cover' | 'contain';
  /** Its natural size, once it is there. */
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
  accessibilityLabel?: string;
  style?: StyleProp<ImageStyle>;
}

export function Picture({ source, fit = 'cover', onLoad, onError, accessibilityLabel, style }: PictureProps) {
  return (
    <Image
      source={typeof source === 'number' ? source : { uri: source.uri ? secured(source.uri) : undefined }}
      contentFit={fit}
      // A cached copy is used whatever its age.
      cachePolicy="memory-disk"
      recyclingKey={typeof source === 'number' ? undefined : source.uri}
      onLoad={onLoad && (({ source: loaded }) => onLoad(loaded))}
      onError={onError}
      accessibilityLabel={accessibilityLabel}
      style={style}
    />
  );
}
