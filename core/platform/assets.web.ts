import { Asset } from 'expo-asset';
import type { FontSource } from 'expo-font';

import { retryWithBackoff } from '@/core/util/retryWithBackoff';

import type { BundledAsset } from './assets';

export type { BundledAsset } from './assets';

/** Has the browser fetch a bundled picture before it is drawn. */
export const loadAsset = (asset: BundledAsset): Promise<void> => prefetchPicture(Asset.fromModule(asset).uri);

const faces = new Map<string, FontFace>();

/**
 * Registers a font file under the name that texts ask for, and again after a while if it didn't arrive: texts ask only once.
 * Not by expo-font: it adds each to one style sheet, and Firefox never finishes a font whose sheet changes meanwhile.
 */
function faceOf([family, source]: [string, FontSource]): FontFace {
  const former = faces.get(family);
  if (former?.status === 'error') document.fonts.delete(former);
  else if (former) return former;
  const url = typeof source === 'number' || typeof source === 'string' ? Asset.fromModule(source).uri : source.uri;
  // By the second time the texts can be read in another font, and aren't hidden for this one.
  const face = new FontFace(family, `url("${url}")`, { display: former ? 'swap' : 'auto' });
  faces.set(family, face);
  document.fonts.add(face);
  if (!former) void retryWithBackoff(() => faceOf([family, source]).loaded);
  return face;
}

export async function loadFonts(fonts: Record<string, FontSource>): Promise<void> {
  await Promise.all(Object.entries(fonts).map((font) => faceOf(font).load()));
}

/** Browsers fetch a font that was only announced when a text first asks for it. */
export async function followFonts(fonts: Record<string, FontSource>): Promise<void> {
  Object.entries(fonts).forEach((font) => faceOf(font));
}

/** Puts a picture into the browser's cache; rejects when it can't be had. */
export async function prefetchPicture(url: string): Promise<void> {
  const picture = new Image();
  picture.src = url;
  await picture.decode();
}
