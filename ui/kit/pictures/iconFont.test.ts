import { readFileSync } from 'node:fs';

import glyphs from '@/assets/fonts/MaterialCommunityIcons.json';
import { nameOf, usedGlyphs } from '@/assets/source/iconFont';

test('the icon font contains every icon that the code uses; `npx tsx assets/source/draw.ts font` adds new ones', () => {
  expect(glyphs).toMatchObject(usedGlyphs());
  // The font file contains a name that is calculated from the list of icons in the JSON file. So this check fails if only
  // one of the two files was updated.
  expect(readFileSync('assets/fonts/MaterialCommunityIcons.ttf').includes(nameOf(glyphs))).toBe(true);
});
