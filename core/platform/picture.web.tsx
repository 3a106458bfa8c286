import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ViewStyle } from 'react-native';

import { RetryListener } from '@/core/util/retrySignal';

import type { PictureProps } from './picture';

export type { PictureProps, PictureSource } from './picture';

const backgrounds = new Map<string, ViewStyle>();

/** Returns the same style for all uses of a bundled picture, so that the browser needs only one CSS rule. */
function backgroundOf(url: string, fit: string): ViewStyle {
  const key = `${fit} ${url}`;
  const known = backgrounds.get(key);
  if (known) return known;
  const background = {
    backgroundImage: `url("${url}")`,
    backgroundPosition: 'center',
    backgroundRepeat: 'no-repeat',
    backgroundSize: fit,
  };
  const { style } = StyleSheet.create({ style: background as ViewStyle });
  backgrounds.set(key, style);
  return style;
}

/**
 * Uses the browser's `<img>` element, which loads lazily and decodes in the background. This happens without React, so this
 * component is only re-rendered after an error.
 */
export function Picture({ source, fit = 'cover', onLoad, onError, accessibilityLabel, style }: PictureProps) {
  const url = typeof source === 'number' ? undefined : (source.uri ?? undefined);
  const [failed, setFailed] = useState<string>();
  // Bundled pictures load immediately, so show them as a background. An `<img>` element for each small icon would make long
  // lists repaint in every frame.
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
            onLoad && (({ currentTarget }) => onLoad({ width: currentTarget.naturalWidth, height: currentTarget.naturalHeight }))
          }
          onError={({ currentTarget }) => {
            // Hide the browser's symbol for a broken picture, so that the background is visible instead.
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
