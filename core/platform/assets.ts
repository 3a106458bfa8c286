import { Asset } from 'expo-asset';
import { loadAsync } from 'expo-font';
import type { FontSource } from 'expo-font';
import { Image } from 'expo-image';

import { toHttpsUrl } from '@/core/util/toHttpsUrl';

/** A picture that ships with the app, as `require` gives it. */
export type BundledAsset = Parameters<typeof Asset.fromModule>[0];

/** Puts a bundled picture into the asset cache. */
export async function loadAsset(asset: BundledAsset): Promise<void> {
  await Asset.fromModule(asset).downloadAsync();
}

/** Registers font files under the names that texts ask for. */
export const loadFonts = (fonts: Record<string, FontSource>): Promise<void> => loadAsync(fonts);

/** Fonts that nothing waits for. */
export const followFonts = loadFonts;

/** Puts a picture from the network into the picture cache; rejects when it can't be had. */
export async function prefetchPicture(url: string): Promise<void> {
  if (!(await Image.prefetch(toHttpsUrl(url)))) throw new Error('The picture could not be loaded');
}
