import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { mark, restingBars } from './mark';
import { orange, pink } from './palette';
import { renderFrames, root } from './renderer';
import { at } from './shapes';

const FRAME_COUNT = 34;

/**
 * Returns the position and height of each bar of the logo. `time` grows from 0 to 1 during the animation. A beat moves
 * through the bars from left to right. Between two beats, the bars have their normal position and height.
 */
const beat = (time: number) =>
  restingBars.map(([y, height], index): [number, number] => {
    const own = (time - 0.05 - index * 0.1) / 0.42;
    if (own <= 0 || own >= 1) return [y, height];
    const lift = Math.sin(own * Math.PI) ** 2 * (1 - own * 0.35);
    const rebound = own > 0.6 ? Math.sin(((own - 0.6) / 0.4) * Math.PI) * 3 : 0;
    return [y - lift * 11 + rebound, height + lift * 15 - rebound];
  });

const gradient =
  `<defs><linearGradient id="b" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="100" y2="0">` +
  `<stop stop-color="${pink}"/><stop offset="1" stop-color="${orange}"/></linearGradient></defs>`;

const encode = async (file: string, size: { width: number; height: number; pixels: number }, scale: number, ground: string) => {
  const frames = await renderFrames(
    Array.from({ length: FRAME_COUNT }, (_, index) => ({
      ...size,
      draw: () =>
        gradient +
        ground +
        at(size.width / 2 - 50 * scale, size.height / 2 - 52 * scale, mark('url(#b)', beat(index / FRAME_COUNT)), scale),
    })),
  );
  const folder = mkdtempSync(join(tmpdir(), 'frames-'));
  frames.forEach((frame, index) => writeFileSync(join(folder, `${100 + index}.png`), frame));
  const filter = 'split[a][b];[a]palettegen=max_colors=63[p];[b][p]paletteuse=dither=none:alpha_threshold=100';
  execFileSync('ffmpeg', [
    '-y',
    '-v',
    'error',
    '-framerate',
    '25',
    '-start_number',
    '100',
    '-i',
    join(folder, '%d.png'),
    '-lavfi',
    filter,
    '-loop',
    '0',
    join(root, file),
  ]);
  rmSync(folder, { recursive: true });
};

/** Draws the animations of the splash screen and the spinner. Needs ffmpeg. */
export const drawAnimations = async () => {
  const white = '<rect width="100%" height="100%" fill="#fff"/>';
  // If you change this width or height, also change the aspect ratio in `SplashPicture`, which shows this animation.
  await encode('assets/images/splash/splash.gif', { width: 360, height: 260, pixels: 360 }, 2.3, white);
  await encode('assets/loading.gif', { width: 100, height: 100, pixels: 240 }, 0.78, '');
};
