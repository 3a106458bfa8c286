import { drawAnimations } from './animations';
import { cutIconFont } from './iconFont';
import { icons } from './icons';
import { render } from './renderer';
import { pictures } from './scenes';
import { coverPictures } from './service/covers';
import { groupPictures } from './service/groups';
import { listingPictures } from './service/listings';
import { portraits } from './service/portraits';
import { start } from './start';

/**
 * `npx tsx assets/source/draw.ts [text]` draws all pictures whose path contains the text. Without a text, it draws
 * everything. "gif" draws only the animations, and "font" creates only the icon font.
 */
const [wanted = ''] = process.argv.slice(2);

void render(
  [...start, ...icons, ...pictures, ...portraits, ...coverPictures, ...listingPictures, ...groupPictures].filter(({ file }) =>
    file.includes(wanted),
  ),
)
  .then(() => (!wanted || wanted === 'gif' ? drawAnimations() : undefined))
  .then(() => (!wanted || wanted === 'font' ? cutIconFont() : undefined));
