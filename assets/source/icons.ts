import { mark } from './mark';
import { blush, brand, cream, ice, ink, lilac, mint, mist, orange, pink, plum, sky, slate, sun, teal } from './palette';
import type { Picture } from './renderer';
import { at, note, record, spark } from './shapes';

const white = '#fff';
const red = '#ff651f';
const dark = '#454f5b';

/** The outline of a guitar pick, which is the shape of the membership badges. Size: 24 × 24 units. */
const plectrum = 'M12 22.6C8.9 22.6 1.6 12 1.6 6.8C1.6 2.9 6 1.4 12 1.4C18 1.4 22.4 2.9 22.4 6.8C22.4 12 15.1 22.6 12 22.6Z';
const star = 'M12 4.2l2.2 4.4l4.9 .7l-3.5 3.4l.8 4.9L12 15.3l-4.4 2.3l.8 -4.9L4.9 9.3l4.9 -.7z';

const defs = `<defs>${brand('b', 1, 1)}<linearGradient id="line" gradientUnits="userSpaceOnUse" x1="2" y1="4" x2="22" y2="20"><stop stop-color="${pink}"/><stop offset="1" stop-color="${orange}"/></linearGradient></defs>`;

const line = (path: string, color = dark, width = 1.7) =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
const solid = (path: string, color = dark) => `<path d="${path}" fill="${color}"/>`;
const disc = (color: string, r = 11) => `<circle cx="12" cy="12" r="${r}" fill="${color}"/>`;
const tick = (color = white, width = 2.4) => line('M7.2 12.4l3.3 3.3l6.4 -7', color, width);
const plus = (color: string) => line('M12 7.4v9.2M7.4 12h9.2', color, 2);

const plane = 'M21.2 2.8L2.9 9.4l6.9 3.6l8 -7l-6.3 8.4l3.2 6.8z';
const heart =
  'M12 20.4C7.4 17 2.8 13.4 2.8 8.9C2.8 6 5 3.9 7.6 3.9C9.4 3.9 11 4.8 12 6.4C13 4.8 14.6 3.9 16.4 3.9C19 3.9 21.2 6 21.2 8.9C21.2 13.4 16.6 17 12 20.4Z';
const bubble =
  'M5.4 3.8h13.2a2.4 2.4 0 0 1 2.4 2.4v8.4a2.4 2.4 0 0 1 -2.4 2.4h-6l-4.5 3.6v-3.6H5.4a2.4 2.4 0 0 1 -2.4 -2.4V6.2a2.4 2.4 0 0 1 2.4 -2.4z';
const arrowShare = 'M13.4 4.2l7.4 6.8l-7.4 6.8v-4c-5.2 -.2 -8 1.6 -10.2 5.2c.2 -6.2 3.6 -10.4 10.2 -10.9z';
const camera = 'M4.6 7.6h2.8l1.4 -2.3h6.4l1.4 2.3h2.8a2 2 0 0 1 2 2v7.6a2 2 0 0 1 -2 2H4.6a2 2 0 0 1 -2 -2V9.6a2 2 0 0 1 2 -2z';
const lens = 'M12 16.4a3.5 3.5 0 1 0 0 -7a3.5 3.5 0 0 0 0 7z';
const people =
  'M9 11.4a3.6 3.6 0 1 0 0 -7.2a3.6 3.6 0 0 0 0 7.2zM2.6 19.4a6.4 4.9 0 0 1 12.8 0zM16.6 11.6a3 3 0 1 0 -1.4 -5.7M18 14.4a5 4.4 0 0 1 3.4 4.6';
const globe =
  'M12 21.4a9.4 9.4 0 1 0 0 -18.8a9.4 9.4 0 0 0 0 18.8zM2.9 12h18.2M12 2.6c2.6 2.5 3.9 5.7 3.9 9.4s-1.3 6.9 -3.9 9.4c-2.6 -2.5 -3.9 -5.7 -3.9 -9.4s1.3 -6.9 3.9 -9.4z';
const ticket =
  'M3.4 6.4h17.2a1 1 0 0 1 1 1v2.5a2.2 2.2 0 0 0 0 4.2v2.5a1 1 0 0 1 -1 1H3.4a1 1 0 0 1 -1 -1v-2.5a2.2 2.2 0 0 0 0 -4.2V7.4a1 1 0 0 1 1 -1z';

const premium = defs + solid(plectrum, 'url(#b)') + solid(star, white);

/** Draws the icon of a website from which a song comes. The icons are our own drawings, not the logos of companies. */
const songCard = (from: string, to: string, content: string) =>
  `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>` +
  `<rect width="24" height="24" fill="url(#g)"/>${content}`;

const silhouette = (color: string) =>
  `<circle cx="12" cy="8.6" r="4.5" fill="${color}"/><path d="M2.8 24a9.2 8.6 0 0 1 18.4 0z" fill="${color}"/>`;

const account = (label: string, from: string, to: string): Shape => [
  `<defs><linearGradient id="g" x2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>` +
    `<rect width="94" height="28" rx="14" fill="url(#g)"/>${at(7, 5, solid(plectrum, white), 0.74)}${at(11.4, 7.4, mark(to), 0.09)}` +
    `<text x="56" y="18.6" text-anchor="middle" font-family="Jakarta" font-weight="700" font-size="12.5" fill="#fff">${label}</text>`,
  282,
  94,
  28,
];

const shield = (from: string, to: string, rim: string, content: string, width: number): Shape => [
  `<defs><linearGradient id="g" x2=".6" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>` +
    `<g transform="scale(${width / 41} 1)"><path d="M20.5 1.5l17 6v14c0 10.5 -7 17.5 -17 21c-10 -3.5 -17 -10.5 -17 -21v-14z" fill="${rim}"/>` +
    `<path d="M20.5 5l13.6 4.8v11.7c0 8.4 -5.4 14 -13.6 17.2c-8.2 -3.2 -13.6 -8.8 -13.6 -17.2V9.8z" fill="url(#g)"/>` +
    `<path d="M20.5 5v33.7c-8.2 -3.2 -13.6 -8.8 -13.6 -17.2V9.8z" fill="#fff" opacity=".16"/>${content}</g>`,
  240,
  width,
  44,
];

const bigStar = (x: number, y: number, scale: number, color = white) =>
  at(x - 12 * scale, y - 11.5 * scale, solid(star, color), scale);

/**
 * An icon. `content` is the drawing as SVG. `pixels` is the width of the resulting picture (default: 96). `width` and
 * `height` are the size of the drawing, in the units of its coordinates (default: 24 × 24).
 */
type Shape = [content: string, pixels?: number, width?: number, height?: number];

const shapes: Record<string, Shape> = {
  user: [silhouette('#c4cdd5'), 480],
  noPicture: [
    `<g opacity=".9">${line('M9 8.4h6a1.2 1.2 0 0 1 1.2 1.2v4.8a1.2 1.2 0 0 1 -1.2 1.2h-6a1.2 1.2 0 0 1 -1.2 -1.2v-4.8a1.2 1.2 0 0 1 1.2 -1.2zM8 14.4l2.3 -2.3l1.7 1.7l1.5 -1.3l2.5 2.1', '#b4bfc9', 0.6)}<circle cx="13.9" cy="10.5" r=".75" fill="#b4bfc9"/></g>`,
    960,
  ],
  default_avatar: [
    `<rect width="24" height="24" fill="${blush}"/><circle cx="12" cy="26" r="15" fill="#ffc4b0"/>${silhouette('#fff')}${at(8.6, 21, note(pink), 0.13, -4)}`,
    320,
  ],
  default_avatar_group: [
    `<rect width="24" height="24" fill="${lilac}"/><circle cx="12" cy="26" r="15" fill="#cfbcf6"/>` +
      `<g opacity=".75">${at(-1.6, 5, silhouette('#fff'), 0.78)}${at(6.9, 5, silhouette('#fff'), 0.78)}</g>${at(1.8, 5.6, `<path d="M1.6 24.8a10.4 9.8 0 0 1 20.8 0z" fill="#cfbcf6"/>${silhouette('#fff')}`, 0.85)}`,
    320,
  ],
  tickCircleBlue: [disc(white, 12) + disc(sky, 10.4) + tick()],
  badgePremium: [premium],
  badgeVelumoFree: [solid(plectrum, '#c4cdd5') + at(6, 4.6, mark(white), 0.12), 120],
  badgeVelumoPremium: [defs + solid(plectrum, 'url(#b)') + at(6, 4.6, mark(white), 0.12), 120],
  icPaperPlaneGrey: [line(plane, slate)],
  icPaperPlaneWithCircle: [
    line(plane, slate) +
      `<circle cx="19.4" cy="4.6" r="4.6" fill="${white}"/><circle cx="19.4" cy="4.6" r="3.5" fill="#ff3b1f"/>`,
  ],
  icon_eye: [
    line('M1.8 12c2.6 -4.6 6 -6.9 10.2 -6.9s7.6 2.3 10.2 6.9c-2.6 4.6 -6 6.9 -10.2 6.9s-7.6 -2.3 -10.2 -6.9z', slate) +
      `<circle cx="12" cy="12" r="3.2" fill="${slate}"/>`,
    60,
  ],
  icLikeActive: [defs + solid(heart, 'url(#line)')],
  icLikeInactive: [line(heart, slate)],
  icComment: [line(bubble, slate) + line('M7.6 9h8.8M7.6 12.4h5.2', slate)],
  icShareInactive: [line(arrowShare, slate)],
  closeDarkRoundedSquare: [
    `<rect x="1" y="1" width="22" height="22" rx="6" fill="${ink}" opacity=".72"/>` + line('M8 8l8 8M16 8l-8 8', white, 2),
  ],
  close_circle_gray: [disc('#c4cdd5') + line('M8.2 8.2l7.6 7.6M15.8 8.2l-7.6 7.6', white, 2)],
  tickReddishSemiTransparent: [`<circle cx="12" cy="12" r="11" fill="${red}" opacity=".18"/>` + tick(red, 2.6), 60],
  icPlusCircleActive: [line('M12 21.5a9.5 9.5 0 1 0 0 -19a9.5 9.5 0 0 0 0 19z', white) + plus(white)],
  icPlusCircleInactive: [line('M12 21.5a9.5 9.5 0 1 0 0 -19a9.5 9.5 0 0 0 0 19z', '#c4cdd5') + plus('#c4cdd5')],
  shareToCommunity: [disc(blush, 12) + at(5.1, 5.1, line(globe, red, 2.2), 0.575), 120],
  shareToCircle: [disc(lilac, 12) + at(5.1, 5.1, line(people, '#6a37f7', 2.2), 0.575), 120],
  icCheckboxActive: [`<rect x="2" y="2" width="20" height="20" rx="5" fill="${red}"/>` + tick()],
  icCheckboxInactive: [
    `<rect x="2.9" y="2.9" width="18.2" height="18.2" rx="4.4" fill="${white}" stroke="#c4cdd5" stroke-width="1.8"/>`,
  ],
  newMagnifierGlass: [line('M10.6 17.6a7 7 0 1 0 0 -14a7 7 0 0 0 0 14zM15.8 15.8l4.8 4.8', slate, 2)],
  ic_camera_clear_blue: [
    disc(white, 12) + disc(sky, 10.8) + at(4.9, 4.6, line(camera, white, 2) + line(lens, white, 2), 0.59),
    112,
  ],
  iconCamera: [at(0, -5.3, solid(camera, white) + line(lens, '#b9bfc6', 2), 1.25, 0), 225, 30, 24.8],
  cameraChangePhoto: [
    `<rect width="24" height="24" fill="${ink}" opacity=".35"/>` + at(7.2, 7.2, line(camera, white) + line(lens, white), 0.4),
    300,
  ],
  successWhite: [
    `<circle cx="12" cy="12" r="10.8" fill="none" stroke="#fff" stroke-width="1.1"/><circle cx="12" cy="12" r="8.6" fill="#fff" opacity=".18"/>` +
      tick(white, 1.9),
    330,
  ],
  icBgGroupAdd: [
    disc(blush, 12) +
      defs +
      at(4.8, 5.2, line(people, 'url(#line)', 1.8), 0.58) +
      `<circle cx="18.6" cy="18" r="4" fill="${white}"/><circle cx="18.6" cy="18" r="3.2" fill="${red}"/>` +
      line('M18.6 16.5v3M17.1 18h3', white, 0.9),
    180,
  ],
  icCreateCollab: [
    line(
      'M2 15.4l5.2 -5.8l4 1.2l3.6 -1.4l7.2 5.4M7.2 9.6L4.6 5.4M14.8 9.4l4.4 -4.2M8.6 16.2l2.6 2.4q1.2 1 2.4 -.2l4.8 -4.2',
      white,
      1.9,
    ),
    96,
    24,
    22,
  ],
  icCreateSubmission: [
    line('M12 2.6l2.8 5.4l6 .9l-4.4 4.2l1 6l-5.4 -2.8l-5.4 2.8l1 -6L3.2 8.9l6 -.9z', white, 1.9) + line('M6 22.4h12', white, 1.9),
    96,
    24,
    25,
  ],
  icCreateArtist: [
    line(
      'M10 2.2a3.8 3.8 0 0 1 3.8 3.8v5.6a3.8 3.8 0 0 1 -7.6 0V6A3.8 3.8 0 0 1 10 2.2zM3 11.2a7 7 0 0 0 14 0M10 18.4v3.4M6.6 21.8h6.8',
      white,
      1.9,
    ),
    96,
    20,
    24,
  ],
  icStarYellowLarge: [
    `<circle cx="12" cy="12" r="11.5" fill="#fff3d1"/>${bigStar(12, 12, 0.86, '#f2a516')}${bigStar(12, 11.5, 0.86, sun)}${at(20.4, 5, spark(orange, 1.8))}${at(3.6, 17.6, spark(pink, 1.4))}`,
    360,
  ],
  songOthers: [songCard(pink, orange, at(8.6, 18, note(white), 0.32)), 180],
  songSoundcloud: [
    songCard(
      '#ff8a3c',
      '#f2541b',
      line('M4.5 13.5v2.5M7 11v6M9.5 8.5v9.5M12 6.5v11.5M14.5 9v9M17 11.5v5.5M19.5 13v2.5', white, 1.5),
    ),
    180,
  ],
  songJoox: [
    songCard(
      '#2fce8d',
      teal,
      line(
        'M5.5 15v-2.5a6.5 6.5 0 0 1 13 0V15M5.5 14h2.6v4.6H6.6a1.1 1.1 0 0 1 -1.1 -1.1zM18.5 14h-2.6v4.6h1.5a1.1 1.1 0 0 0 1.1 -1.1z',
        white,
        1.5,
      ),
    ),
    180,
  ],
  songSpotify: [songCard('#3d8f63', '#1d3f45', at(12, 12, record(sun), 0.15)), 180],
  songCircle: [
    `<clipPath id="r"><circle cx="12" cy="12" r="12"/></clipPath><g clip-path="url(#r)">${songCard(pink, orange, at(8.6, 18, note(white), 0.32))}</g>`,
    180,
  ],
  videoRegistration: [
    songCard(
      plum,
      '#9a5fd0',
      `<path d="M9.4 7.2v9.6a.8 .8 0 0 0 1.2 .7l7.6 -4.8a.8 .8 0 0 0 0 -1.4l-7.6 -4.8a.8 .8 0 0 0 -1.2 .7z" fill="${white}"/>`,
    ),
    180,
  ],
  labelNew: [
    `<path d="M0 0h44l-5 8l5 8H0z" fill="url(#b)"/>${defs}<text x="19" y="11.5" text-anchor="middle" font-family="Jakarta" font-weight="800" font-size="9.5" letter-spacing=".8" fill="#fff">NEW</text>`,
    176,
    44,
    16,
  ],
  labelNew3: [
    `${defs}<rect width="44" height="16" rx="3" fill="url(#b)"/><text x="22" y="11.5" text-anchor="middle" font-family="Jakarta" font-weight="800" font-size="9.5" letter-spacing=".8" fill="#fff">NEW</text>`,
    176,
    44,
    16,
  ],
  informationCircleGray: [
    disc(mist, 12) + line('M12 11.2v5.4', slate, 2.2) + `<circle cx="12" cy="7.8" r="1.4" fill="${slate}"/>`,
    144,
  ],
  arrowUpCircle: [line('M12 21.4a9.4 9.4 0 1 0 0 -18.8a9.4 9.4 0 0 0 0 18.8zM12 16.4V8M8.4 11.4L12 7.8l3.6 3.6', dark)],
  ic_group_admin: [
    line(
      'M9.6 11.4a3.8 3.8 0 1 0 0 -7.6a3.8 3.8 0 0 0 0 7.6zM2.8 19.8a6.8 5.4 0 0 1 9.4 -5M17.2 12.4l1.2 2.5l2.7 .4l-2 1.9l.5 2.7l-2.4 -1.3l-2.4 1.3l.5 -2.7l-2 -1.9l2.7 -.4z',
    ),
  ],
  ic_group_remove: [
    line('M9.6 11.4a3.8 3.8 0 1 0 0 -7.6a3.8 3.8 0 0 0 0 7.6zM2.8 19.8a6.8 5.4 0 0 1 13.6 0M15.8 11.6h5.6', '#e12c53'),
  ],
  mdi_check_circle_clear_blue: [disc(sky, 10.4) + tick()],
  mdi_radio_button_unchecked: [line('M12 21.4a9.4 9.4 0 1 0 0 -18.8a9.4 9.4 0 0 0 0 18.8z', '#c4cdd5')],
  icBenefits: [line('M12 13.8a5.4 5.4 0 1 0 0 -10.8a5.4 5.4 0 0 0 0 10.8zM8.6 12.8L7 21l5 -2.6L17 21l-1.6 -8.2', red)],
  ic_loading: [line('M12 2.6a9.4 9.4 0 1 1 -9.4 9.4', red, 2.4)],
  icArrowNext: [disc(white) + line('M10.2 7.8l4.2 4.2l-4.2 4.2', red, 2.2)],
  moreOption: [
    `<circle cx="12" cy="5" r="1.9" fill="${dark}"/><circle cx="12" cy="12" r="1.9" fill="${dark}"/><circle cx="12" cy="19" r="1.9" fill="${dark}"/>`,
  ],
  icPlay: [
    disc(white, 11) +
      `<path d="M9.8 7.5v9a.8 .8 0 0 0 1.2 .7l7 -4.5a.8 .8 0 0 0 0 -1.4l-7 -4.5a.8 .8 0 0 0 -1.2 .7z" fill="${red}"/>`,
    144,
  ],
  icPlaying: [defs + line('M4 15.5v-3.5M8 18v-9M12 19.5V5M16 17v-7.5M20 14.5v-3', 'url(#line)', 2.4)],
  icPurchases: [line('M5 3.2h14v17.6l-2.3 -1.6l-2.3 1.6l-2.4 -1.6l-2.4 1.6l-2.3 -1.6L5 20.8zM8.6 8h6.8M8.6 12h6.8', slate)],
  icTicketSession: [
    `<rect width="24" height="24" rx="7" fill="${blush}"/>` +
      at(3.6, 3.6, line(ticket, red, 1.9) + line('M14.6 9v.1M14.6 12v.1M14.6 15v.1', red, 2.2), 0.7),
    180,
  ],
  icTopicSession: [
    `<rect width="24" height="24" rx="7" fill="${ice}"/>` +
      at(3.6, 3.6, line(bubble, sky, 1.9) + line('M7.8 8.8h8.4M7.8 12.2h5', sky, 1.9), 0.7),
    180,
  ],
  icSuccesLarge: [
    `<circle cx="12" cy="12" r="12" fill="${mint}" opacity=".7"/><circle cx="12" cy="12" r="9.4" fill="${mint}"/><circle cx="12" cy="12" r="7" fill="${teal}"/>` +
      at(5.7, 5.7, tick(white, 2.7), 0.525) +
      at(20.8, 4.6, spark(sun, 1.7)) +
      at(3, 19, spark(pink, 1.3)),
    420,
  ],
  journeyArtWorkIcon: [
    `<rect x="2" y="3.5" width="20" height="17" rx="4" fill="${ice}"/><circle cx="8" cy="9" r="2.2" fill="${sun}"/><path d="M2 17.5l5.5 -5.5l4 4l3.5 -3l7 5.5a4 4 0 0 1 -4 2H6a4 4 0 0 1 -4 -3z" fill="${sky}"/>`,
    360,
  ],
  '1000ZidarozProfile': [
    `<rect width="45" height="41.79" rx="10" fill="${cream}"/><path d="M13 41.79c0 -8 4.4 -12 9.5 -12s9.5 4 9.5 12z" fill="${pink}"/><circle cx="22.5" cy="22" r="7.2" fill="#e0a67c"/><path d="M14.8 21c0 -13 15.4 -13 15.4 0c-3 -1 -4 -3.4 -4.6 -5c-3 3.6 -7 5 -10.8 5z" fill="${ink}"/>` +
      `<path d="M36 6l2 4l4.3 .6l-3.1 3l.8 4.3l-4 -2l-4 2l.8 -4.3l-3.1 -3L34 10z" fill="${sun}"/>`,
    270,
    45,
    41.79,
  ],
  userFreeBadge: account('Free', '#aab4bf', '#7f8c99'),
  userBasicBadge: account('Basic', '#4fa3f7', '#2f6fd0'),
  userProBadge: account('Pro', '#9a5fd0', plum),
  userMaestroBadge: account('Maestro', pink, orange),
  shieldPro: shield('#5fb0ff', '#2680eb', '#bcdcff', bigStar(20.5, 21, 0.9), 41),
  shieldMaster: shield(
    '#ff7d9b',
    '#c8234a',
    '#ffc3d1',
    bigStar(13.5, 24, 0.6) + bigStar(27.5, 24, 0.6) + bigStar(20.5, 16, 0.66),
    40,
  ),
  shieldLegend: shield(
    '#ffd978',
    '#e59a16',
    '#ffeab5',
    `<path d="M10.5 27V15.5l5 4.5l5 -7.5l5 7.5l5 -4.5V27z" fill="#fff"/><rect x="10.5" y="28.5" width="20" height="2.8" rx="1.4" fill="#fff"/>`,
    43,
  ),
  maestroShield: shield(pink, orange, '#ffd0bd', at(10.5, 11, mark(white), 0.2), 41),
};

export const icons: Picture[] = Object.entries(shapes).map(([name, [content, pixels = 96, width = 24, height = 24]]) => ({
  file: `assets/icons/${name}.png`,
  width,
  height,
  pixels,
  colors: pixels > 150 ? 128 : 64,
  draw: () => content,
}));
