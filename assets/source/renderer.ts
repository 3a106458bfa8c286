import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';

import chromium from '@sparticuz/chromium';
import { chromium as browsers } from 'playwright-core';

export interface Picture {
  /** The path, relative to the root of the repository. Its extension decides the format: PNG (transparent) or JPEG. */
  file: string;
  /** The width and height of the drawing, in the units that `draw` uses for its coordinates. */
  width: number;
  height: number;
  /** The width of the resulting picture in pixels. */
  pixels: number;
  /** Returns the content of the `svg` element. */
  draw: () => string;
  /** The maximum number of colours in a PNG file. 0 keeps all colours. */
  colors?: number;
}

export const root = resolve(__dirname, '../..');

const typefaces: [family: string, weight: number, file: string][] = [
  ['Jakarta', 500, 'source/fonts/PlusJakartaSans_500Medium'],
  ['Jakarta', 700, 'source/fonts/PlusJakartaSans_700Bold'],
  ['Jakarta', 800, 'source/fonts/PlusJakartaSans_800ExtraBold'],
  ['Savers', 400, 'fonts/LifeSavers_400Regular'],
  ['Savers', 700, 'fonts/LifeSavers_700Bold'],
  ['Nunito', 800, 'fonts/NunitoSans_800ExtraBold'],
  ['Source', 900, 'fonts/SourceSans3_900Black'],
  ['Source', 200, 'fonts/SourceSans3_200ExtraLight'],
];

const fontFaces = () =>
  typefaces
    .map(([family, weight, file]) => {
      const data = readFileSync(join(root, 'assets', `${file}.ttf`)).toString('base64');
      return `@font-face{font-family:${family};font-weight:${weight};src:url(data:font/ttf;base64,${data})}`;
    })
    .join('');

const svg = ({ width, height, draw }: Pick<Picture, 'width' | 'height' | 'draw'>, pixels: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${pixels}" ` +
  `height="${Math.round((pixels * height) / width)}" style="display:block">${draw()}</svg>`;

/**
 * Reduces the number of colours. This makes the file of a simple drawing three times smaller. If pngquant isn't installed,
 * the script fails on purpose. Without pngquant, every picture would change and get larger.
 */
const squeeze = (png: Buffer, colors: number) =>
  execFileSync('pngquant', [String(colors), '--speed', '1', '--strip', '-'], { input: png, maxBuffer: 1e8 });

/** Draws several pictures at the same time, and calls `done` for each of them. */
const renderEach = async <T extends Omit<Picture, 'file'>>(
  pictures: T[],
  type: (picture: T) => 'png' | 'jpeg',
  done: (picture: T, data: Buffer) => void,
) => {
  if (pictures.length === 0) return;
  const browser = await browsers.launch({
    executablePath: process.env.CHROMIUM || (await chromium.executablePath()),
  });
  const queue = [...pictures];
  const worker = async () => {
    const page = await browser.newPage();
    await page.setContent(
      `<style>${fontFaces()}body{margin:0}</style>` +
        typefaces.map(([family, weight]) => `<i style="font:${weight} 9px ${family}">a</i>`).join(''),
    );
    await page.evaluate(() => document.fonts.ready.then(() => undefined));
    for (let picture = queue.shift(); picture; picture = queue.shift()) {
      const width = picture.pixels;
      const height = Math.round((picture.pixels * picture.height) / picture.width);
      await page.setViewportSize({ width, height });
      await page.evaluate(
        (markup) => {
          document.body.innerHTML = markup;
        },
        svg(picture, width),
      );
      const format = type(picture);
      const options = format === 'png' ? { omitBackground: true } : { quality: 84 };
      done(picture, await page.screenshot({ type: format, ...options, clip: { x: 0, y: 0, width, height } }));
    }
  };
  await Promise.all(Array.from({ length: Math.min(4, queue.length) }, worker));
  await browser.close();
};

export const renderFrames = async (frames: Omit<Picture, 'file'>[]) => {
  const result = new Map<Omit<Picture, 'file'>, Buffer>();
  await renderEach(
    frames,
    () => 'png',
    (frame, data) => result.set(frame, data),
  );
  return frames.map((frame) => result.get(frame) as Buffer);
};

export const render = (pictures: Picture[]) =>
  renderEach(
    pictures,
    ({ file }) => (file.endsWith('.png') ? 'png' : 'jpeg'),
    ({ file, colors = 255 }, data) => {
      const path = join(root, file);
      mkdirSync(dirname(path), { recursive: true });
      writeFileSync(path, file.endsWith('.png') && colors > 0 ? squeeze(data, colors) : data);
    },
  );
