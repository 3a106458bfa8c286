import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ViewStyle } from 'react-native';

import { RetryListener } from '@/core/util/retrySignal';

import type { PictureProps } from './picture';

export type { PictureProps, PictureSource } from './picture';

const backgrounds = new Map<string, ViewStyle>();

/** One rule for all places that show a picture of the app's own. */
function backgroundOf(url: string, fit: string): ViewStyle {
  const key = `${fit} ${url}`;
  const known = backgrounds.get(key);
  if (known) return known;
  const look = { backgroundImage: `url("${url}")`, backgroundPosition: 'center', backgroundRepeat: 'no-repeat', backgroundSize: fit };
  const { style } = StyleSheet.create({ style: look as ViewStyle });
  backgrounds.set(key, style);
  return style;
}

/** The browser's own picture element: it loads late, decodes beside the page's work and never redraws the app. */
export function Picture({ source, fit = 'cover', onLoad, onError, accessibilityLabel, style }: PictureProps) {
  const url = typeof source === 'number' ? undefined : (source.uri ?? undefined);
  const [failed, setFailed] = useState<string>();
  // What comes with the app is there at once. An element for every little icon would make long lists paint at each frame.
  if (url && !onLoad && typeof source === 'object' && 'width' in source) {
    return (
      <View
        role={accessibilityLabel ? 'img' : undefined}
        aria-label={accessibilityLabel}
        style={[backgroundOf(url, fit), style]}
      />
    );
  }
  return (
    <View style={[styles.frame, style]}>
      {url && url === failed ? <RetryListener onRetry={() => setFailed(undefined)} /> : null}
      {url && url !== failed ? (
        <img
          key={url}
          src={url}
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
            if (onError) onError();
            else setFailed(url);
          }}
          style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit }}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
