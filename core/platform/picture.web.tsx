import { StyleSheet, View } from 'react-native';

import type { PictureProps } from './picture';

export type { PictureProps, PictureSource } from './picture';

/** The browser's own picture element: it loads late, decodes beside the page's work and never redraws the app. */
export function Picture({ source, fit = 'cover', onLoad, onError, accessibilityLabel, style }: PictureProps) {
  const address = typeof source === 'number' ? undefined : (source.uri ?? undefined);
  return (
    <View style={[styles.frame, style]}>
      {address ? (
        <img
          key={address}
          src={address}
          alt={accessibilityLabel ?? ''}
          loading="lazy"
          decoding="async"
          draggable={false}
          onLoad={
            onLoad &&
            (({ currentTarget }) => onLoad({ width: currentTarget.naturalWidth, height: currentTarget.naturalHeight }))
          }
          onError={({ currentTarget }) => {
            // In place of the browser's sign for a broken picture, what lies behind it is seen.
            currentTarget.hidden = true;
            onError?.();
          }}
          style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit }}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
