import { Asset } from 'expo-asset';
import { loadAsync } from 'expo-font';
import type { FontSource } from 'expo-font';
import { Image } from 'expo-image';

import { toHttpsUrl } from '@/core/util/toHttpsUrl';

/** A picture that is part of the app, as returned by `require`. */
export type BundledAsset = Parameters<typeof Asset.fromModule>[0];

/** Loads a bundled picture into the asset cache. */
export async function loadAsset(asset: BundledAsset): Promise<void> {
  await Asset.fromModule(asset).downloadAsync();
}

/** Registers fonts under the names that texts use as `fontFamily`. */
export const loadFonts = (fonts: Record<string, FontSource>): Promise<void> => loadAsync(fonts);

/** Loads fonts that the first screen doesn't need. The start of the app doesn't wait for them. */
export const loadFontsInBackground = loadFonts;

/** Loads a remote picture into the image cache. Rejects if it can't be loaded. */
export async function prefetchPicture(url: string): Promise<void> {
  if (!(await Image.prefetch(toHttpsUrl(url)))) throw new Error('The picture could not be loaded');
}
