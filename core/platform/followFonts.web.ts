import { Asset } from 'expo-asset';
import type { FontSource } from 'expo-font';

const addressOf = (source: FontSource) =>
  typeof source === 'number' || typeof source === 'string' ? Asset.fromModule(source).uri : source.uri;

/** Browsers fetch a font that was only announced when a text first asks for it. */
export async function followFonts(fonts: Record<string, FontSource>): Promise<void> {
  const sheet = document.createElement('style');
  sheet.textContent = Object.entries(fonts)
    .map(([family, source]) => `@font-face{font-family:${family};src:url(${addressOf(source)})}`)
    .join('');
  document.head.append(sheet);
}
