import glyphs from '@/assets/fonts/MaterialCommunityIcons.json';
import { usedGlyphs } from '@/assets/source/iconFont';

test('the icon font has every sign that the code names; `npx tsx assets/source/draw.ts font` takes new ones in', () => {
  expect(glyphs).toMatchObject(usedGlyphs());
});
