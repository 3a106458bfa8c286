import { Asset } from 'expo-asset';

/** Browsers fetch a font that was only announced when a text first asks for it. */
export async function followFonts(fonts: Record<string, Parameters<typeof Asset.fromModule>[0]>): Promise<void> {
  const sheet = document.createElement('style');
  sheet.textContent = Object.entries(fonts)
    .map(([family, source]) => `@font-face{font-family:${family};src:url(${Asset.fromModule(source).uri})}`)
    .join('');
  document.head.append(sheet);
}
