import { readFileSync } from 'node:fs';

import glyphs from '@/assets/fonts/MaterialCommunityIcons.json';
import { nameOf, usedGlyphs } from '@/assets/source/iconFont';

test('the icon font has every sign that the code names; `npx tsx assets/source/draw.ts font` takes new ones in', () => {
  expect(glyphs).toMatchObject(usedGlyphs());
  // The list and the font were made together.
  expect(readFileSync('assets/fonts/MaterialCommunityIcons.ttf').includes(nameOf(glyphs))).toBe(true);
});
