import { Asset } from 'expo-asset';
import type { FontSource } from 'expo-font';

import { retryWithBackoff } from '@/core/util/retryWithBackoff';

import type { BundledAsset } from './assets';

export type { BundledAsset } from './assets';

/** Loads a bundled picture into the browser's cache before it's needed. */
export const loadAsset = (asset: BundledAsset): Promise<void> => prefetchPicture(Asset.fromModule(asset).uri);

const faces = new Map<string, FontFace>();

/**
 * Registers a font under the name that texts use as `fontFamily`. Browsers request each registered font only once. So if
 * loading fails, the font is registered again later.
 *
 * Don't use expo-font here. It adds all fonts to one style sheet, and Firefox never finishes loading a font if this style
 * sheet changes in the meantime.
 */
function faceOf([family, source]: [string, FontSource]): FontFace {
  const previous = faces.get(family);
  if (previous?.status === 'error') document.fonts.delete(previous);
  else if (previous) return previous;
  const url = typeof source === 'number' || typeof source === 'string' ? Asset.fromModule(source).uri : source.uri;
  // By default, browsers hide a text until its font has loaded. If the font has already failed to load, show the text in
  // another font until the next attempt succeeds.
  const face = new FontFace(family, `url("${url}")`, { display: previous ? 'swap' : 'auto' });
  faces.set(family, face);
  document.fonts.add(face);
  if (!previous) void retryWithBackoff(() => faceOf([family, source]).loaded);
  return face;
}

export async function loadFonts(fonts: Record<string, FontSource>): Promise<void> {
  await Promise.all(Object.entries(fonts).map((font) => faceOf(font).load()));
}

/** Registers fonts without loading them. The browser loads each one when a text first uses it. */
export async function loadFontsInBackground(fonts: Record<string, FontSource>): Promise<void> {
  Object.entries(fonts).forEach((font) => faceOf(font));
}

/** Loads a remote picture into the browser's cache. Rejects if it can't be loaded. */
export async function prefetchPicture(url: string): Promise<void> {
  const picture = new Image();
  picture.src = url;
  await picture.decode();
}
