import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const VENDOR = 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons';
const FONT = 'assets/fonts/MaterialCommunityIcons';

/** Returns the icons whose names appear in the code of the app or the gallery, each with its character code in the font. */
export function usedGlyphs(): Record<string, number> {
  const all = JSON.parse(readFileSync(`${VENDOR}/glyphmaps/MaterialCommunityIcons.json`, 'utf8')) as Record<string, number>;
  const code = ['app', 'core', 'ui', 'features', 'gallery']
    .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((name) => join(folder, name)))
    .filter((path) => /(?<!\.test)\.tsx?$/.test(path))
    .map((path) => readFileSync(path, 'utf8'))
    .join('\n');
  const named = new Set(Array.from(code.matchAll(/(['"])([a-z\d-]+)\1/g), ([, , name]) => name));
  return Object.fromEntries(Object.entries(all).filter(([name]) => named.has(name)));
}

const utf16 = (text: string) => Buffer.from(text, 'utf16le').swap16();

const ORIGINAL_NAME = 'MaterialDesignIcons';

/**
 * Returns a font name that changes with the set of icons. If two fonts have the same name, iOS uses the first one until the
 * app ends. So with a fixed name, new icons would be missing after an over-the-air update. The name is as long as
 * `ORIGINAL_NAME`, which it replaces in the font file.
 */
export const nameOf = (glyphs: object): Buffer =>
  utf16(`Icons${createHash('md5').update(JSON.stringify(glyphs)).digest('hex')}`.slice(0, ORIGINAL_NAME.length));

/**
 * Creates a font with only the icons that the app uses. With the complete font, a browser would have to load twice as much at
 * the first visit.
 */
export async function cutIconFont(): Promise<void> {
  // This package has no types.
  const subset = require('subset-font') as (font: Buffer, text: string, options: object) => Promise<Buffer>;
  const glyphs = usedGlyphs();
  const whole = readFileSync(`${VENDOR}/Fonts/MaterialCommunityIcons.ttf`);
  whole.set(nameOf(glyphs), whole.indexOf(utf16(ORIGINAL_NAME)));
  writeFileSync(`${FONT}.ttf`, await subset(whole, String.fromCodePoint(...Object.values(glyphs)), { noHinting: true }));
  writeFileSync(`${FONT}.json`, `${JSON.stringify(glyphs, null, 1)}\n`);
}
