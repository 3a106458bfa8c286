import { Asset } from 'expo-asset';
import { loadAsync } from 'expo-font';
import type { FontSource } from 'expo-font';

import type { BundledAsset } from './assets';

export type { BundledAsset } from './assets';

/** Has the browser fetch pictures before they are drawn. */
export async function loadAssets(assets: readonly BundledAsset[]): Promise<void> {
  await Promise.all(assets.map((asset) => prefetchPicture(Asset.fromModule(asset).uri)));
}

/** Registers font files under the names that texts ask for. */
export const loadFonts = (fonts: Record<string, FontSource>): Promise<void> => loadAsync(fonts);

/** Puts a picture into the browser's cache; rejects when it can't be had. */
export async function prefetchPicture(address: string): Promise<void> {
  const picture = new Image();
  picture.src = address;
  await picture.decode();
}
