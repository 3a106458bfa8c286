/*
 * Lists the pictures for the app icons, the tab bar and the screen without a connection. Each
 * entry holds a path, a size and a draw function that returns SVG, so nothing is drawn while the
 * list is built. The tab icons come from a table of paths, two pictures for each tab, while the
 * larger drawings are put together from shared shapes with at.
 */
import { amp } from './amp';
import { mark } from './mark';
import { brand, ice, ink, orange, pink, sky, slate } from './palette';
import type { Picture } from './renderer';
import { at, cloud, jack, patch, quaver, spark } from './shapes';

const navbar = 'assets/icons/bottomNavbar';

/** Icons of the tab bar, 24 × 24 units. They are outlined when inactive, and filled with the brand's colours when active. */
const tabs: Record<string, [outline: string, details: string]> = {
  home: [
    'M3.4 10.6L10.7 4.1a2 2 0 0 1 2.6 0l7.3 6.5a2 2 0 0 1 .7 1.5v6.7a2.2 2.2 0 0 1 -2.2 2.2H4.9a2.2 2.2 0 0 1 -2.2 -2.2v-6.7a2 2 0 0 1 .7 -1.5z',
    'M8.4 17.4v-2.6M12 17.4v-5.4M15.6 17.4v-3.6',
  ],
  timeline: [
    'M5.6 3.2h12.8a2.6 2.6 0 0 1 2.6 2.6v9.2a2.6 2.6 0 0 1 -2.6 2.6h-5.2l-4.5 3.6v-3.6h-3.1a2.6 2.6 0 0 1 -2.6 -2.6v-9.2a2.6 2.6 0 0 1 2.6 -2.6z',
    'M7.4 8.4h9.2M7.4 12.4h5.6',
  ],
  notification: [
    'M12 2.8a6.3 6.3 0 0 1 6.3 6.3c0 4.5 1.1 5.9 2.1 7a1.1 1.1 0 0 1 -.8 1.9H4.4a1.1 1.1 0 0 1 -.8 -1.9c1 -1.1 2.1 -2.5 2.1 -7A6.3 6.3 0 0 1 12 2.8z',
    '',
  ],
  profile: [
    'M12 12.2a4.7 4.7 0 1 0 0 -9.4a4.7 4.7 0 0 0 0 9.4zM3.4 20a8.6 5.8 0 0 1 17.2 0a1.2 1.2 0 0 1 -1.2 1.2H4.6A1.2 1.2 0 0 1 3.4 20z',
    '',
  ],
};

/**
 * The name is both the key in tabs and part of the path: home gives homeActive.png and
 * homeInactive.png.
 */
const tabIcon = (name: string, isActive: boolean): Picture => ({
  file: `${navbar}/${name}${isActive ? 'Active' : 'Inactive'}.png`,
  width: 24,
  height: 24,
  pixels: 96,
  colors: 64,
  draw: () => {
    // The cast tells the type checker that the key exists. That holds because the list below takes
    // its names from the keys of tabs; another name would fail here, when the icon is drawn.
    const [outline, details] = tabs[name] as [string, string];
    const stroke = 'stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round"';
    // Kept apart from the outline because it is an open line below the bell, which ends at y = 18,
    // and must stay unfilled when the icon is active.
    const clapper = name === 'notification' ? 'M9.6 20.6q2.4 1.8 4.8 0' : '';
    // With userSpaceOnUse, one gradient runs from (2, 4) to (22, 20) across the whole icon,
    // instead of being fitted to each path. The details lie on the filled shape and are white to
    // stand out; the clapper lies outside it and takes the gradient.
    return isActive
      ? `<defs><linearGradient id="b" gradientUnits="userSpaceOnUse" x1="2" y1="4" x2="22" y2="20"><stop stop-color="${pink}"/><stop offset="1" stop-color="${orange}"/></linearGradient></defs>` +
          `<g ${stroke}><path d="${outline}" fill="url(#b)" stroke="url(#b)"/><path d="${details}" fill="none" stroke="#fff"/><path d="${clapper}" fill="none" stroke="url(#b)"/></g>`
      : `<g fill="none" stroke="${slate}" ${stroke}><path d="${outline}"/><path d="${details}"/><path d="${clapper}"/></g>`;
  },
});

/**
 * Draws the tab bar with a round notch for the raised button. The centre of this button is 5.5 units below the upper edge of
 * the picture. A second shape behind the notch hides the content that scrolls behind the bar.
 */
const curvedBar = () => {
  // Leaves 3 units above the bar for the blurred shadow, which the edge of the picture would
  // otherwise cut off.
  const top = 3;
  const bar = `M0 ${top}H36.4C39.6 ${top} 40.6 4.6 41.3 6.9C42.5 11.2 45.8 13.9 50 13.9C54.2 13.9 57.5 11.2 58.7 6.9C59.4 4.6 60.4 ${top} 63.6 ${top}H100V18H0Z`;
  const back = `M0 ${top}H100V18H0Z`;
  // The order matters: both shapes are white, so the notch is visible only through the shadow of
  // the bar, which falls on the back shape already painted.
  return (
    `<defs><filter id="f" x="-5%" y="-40%" width="110%" height="160%"><feGaussianBlur stdDeviation=".7"/></filter></defs>` +
    `<path d="${back}" fill="${ink}" opacity=".06" filter="url(#f)"/><path d="${back}" fill="#fff"/>` +
    `<path d="${bar}" fill="${ink}" opacity=".12" filter="url(#f)"/><path d="${bar}" fill="#fff"/>`
  );
};

/**
 * The shadow has a smaller radius than the button, 25 against 27, and sits 3 units lower, so it
 * shows mainly below. The ids b and f also occur in other drawings here, so two such strings can't
 * share one SVG document without a clash.
 */
const plusCircle = () =>
  `<defs>${brand('b', 1, 1)}<filter id="f" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="2"/></filter></defs>` +
  `<circle cx="32" cy="34" r="25" fill="${pink}" opacity=".32" filter="url(#f)"/><circle cx="32" cy="31" r="27" fill="url(#b)"/>` +
  `<path d="M32 20.5v21M21.5 31h21" stroke="#fff" stroke-width="4.6" stroke-linecap="round"/>`;

/**
 * Later parts cover earlier ones, so the patch and clouds come first. The plug and the short cable
 * both start at (296, 190) and have to move together. The plug is turned by -62 degrees, which
 * brings its tip to about (327, 131), just below the orange strokes.
 */
const notConnected = () =>
  at(176, 196, patch(ice), 1.62) +
  at(16, 60, cloud('#b9d7fb'), 0.9) +
  at(246, 34, cloud('#b9d7fb'), 0.62) +
  `<ellipse cx="172" cy="308" rx="112" ry="10" fill="${ink}" opacity=".12"/>` +
  `<path d="M232 232C286 236 314 262 300 286C286 308 240 300 252 280C262 264 296 276 318 296" fill="none" stroke="${ink}" stroke-width="7" stroke-linecap="round"/>` +
  at(
    48,
    64,
    amp({
      eyes: 'sad',
      mouth: 'frown',
      left: [
        [0, 190],
        [10, 214],
      ],
      right: [
        [248, 170],
        [262, 130],
      ],
      shell: [sky, '#6aa8f5'],
      knobs: [-120, -120, -120],
    }),
  ) +
  at(296, 190, jack(orange), 0.72, -62) +
  `<path d="M296 190C290 214 276 206 272 232" fill="none" stroke="${ink}" stroke-width="7" stroke-linecap="round"/>` +
  `<g stroke="${orange}" stroke-width="5" stroke-linecap="round"><path d="M330 112l5 -13M314 108l-4 -12M340 124l7 -5"/></g>` +
  at(30, 160, quaver(slate), 0.7, -18) +
  at(22, 268, spark(sky, 9));

export const start: Picture[] = [
  {
    file: 'assets/images/icon.png',
    width: 100,
    height: 100,
    pixels: 1024,
    colors: 256,
    // The offset and scale keep the point (50, 50) of the mark in the middle: 21 + 50 × 0.58 = 50.
    // A new scale needs a new offset.
    draw: () =>
      `<defs>${brand('b', 1, 1)}</defs><rect width="100" height="100" fill="url(#b)"/>${at(21, 21, mark('#fff'), 0.58)}`,
  },
  {
    file: 'assets/images/iconForeground.png',
    width: 100,
    height: 100,
    pixels: 1024,
    colors: 32,
    // Draws no background, so the area around the white mark stays empty. The centre holds here
    // too: 28 + 50 × 0.44 = 50.
    draw: () => at(28, 28, mark('#fff'), 0.44),
  },
  {
    file: 'assets/images/favicon.png',
    width: 100,
    height: 100,
    pixels: 48,
    draw: () =>
      `<defs>${brand('b', 1, 1)}</defs><rect width="100" height="100" rx="22" fill="url(#b)"/>${at(10, 10, mark('#fff'), 0.8)}`,
  },
  {
    file: 'assets/images/notificationIcon.png',
    width: 100,
    height: 100,
    pixels: 96,
    colors: 32,
    draw: () => at(2, 0, mark('#fff'), 0.96),
  },
  ...Object.keys(tabs).flatMap((name) => [tabIcon(name, true), tabIcon(name, false)]),
  { file: `${navbar}/plusCircleGradient.png`, width: 64, height: 64, pixels: 224, draw: plusCircle },
  { file: 'assets/images/bottomNavbarCurved.png', width: 100, height: 18, pixels: 1300, colors: 64, draw: curvedBar },
  {
    file: 'assets/icons/v3/dotReddish.png',
    width: 20,
    height: 20,
    pixels: 40,
    colors: 32,
    // The white circle lies under the red one and leaves a ring 2 units wide around it.
    draw: () => `<circle cx="10" cy="10" r="9.5" fill="#fff"/><circle cx="10" cy="10" r="7.5" fill="#ff3b1f"/>`,
  },
  { file: 'assets/images/illNotConnected.png', width: 352, height: 350, pixels: 780, draw: notConnected },
];
