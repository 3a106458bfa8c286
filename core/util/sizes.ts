import { windowHeight, windowWidth } from './window';

// Sizes as a percentage of the window: WP of its width, HP of its height. The digits in a name are the percentage: WP4 is
// 4 %, WP40 is 40 %. Decimals are written in two ways: WP405 is 4.5 %, WP135 is 13.5 %. The window is measured only once,
// when the app starts.

const width = (percent: number): number => (windowWidth * percent) / 100;
const height = (percent: number): number => (windowHeight * percent) / 100;

export const WP05 = width(0.5);
export const WP1 = width(1);
export const WP105 = width(1.5);
export const WP2 = width(2);
export const WP205 = width(2.5);
export const WP208 = width(2.8);
export const WP3 = width(3);
export const WP301 = width(3.1);
export const WP305 = width(3.5);
export const WP308 = width(3.8);
export const WP4 = width(4);
export const WP401 = width(4.1);
export const WP405 = width(4.5);
export const WP5 = width(5);
export const WP502 = width(5.2);
export const WP505 = width(5.5);
export const WP6 = width(6);
export const WP606 = width(6.6);
export const WP7 = width(7);
export const WP8 = width(8);
export const WP9 = width(9);
export const WP10 = width(10);
export const WP11 = width(11);
export const WP12 = width(12);
export const WP135 = width(13.5);
export const WP14 = width(14);
export const WP15 = width(15);
export const WP16 = width(16);
export const WP162 = width(16.2);
export const WP17 = width(17);
export const WP18 = width(18);
export const WP20 = width(20);
export const WP24 = width(24);
export const WP25 = width(25);
export const WP27 = width(27);
export const WP28 = width(28);
export const WP30 = width(30);
export const WP35 = width(35);
export const WP375 = width(37.5);
export const WP40 = width(40);
export const WP43 = width(43);
export const WP44 = width(44);
export const WP45 = width(45);
export const WP50 = width(50);
export const WP55 = width(55);
export const WP60 = width(60);
export const WP65 = width(65);
export const WP67 = width(67);
export const WP70 = width(70);
export const WP75 = width(75);
export const WP80 = width(80);
export const WP85 = width(85);
export const WP90 = width(90);
export const WP95 = width(95);
export const WP100 = width(100);

export const HP05 = height(0.5);
export const HP1 = height(1);
export const HP105 = height(1.5);
export const HP2 = height(2);
export const HP205 = height(2.5);
export const HP3 = height(3);
export const HP4 = height(4);
export const HP5 = height(5);
export const HP6 = height(6);
export const HP9 = height(9);
export const HP10 = height(10);
export const HP12 = height(12);
export const HP15 = height(15);
export const HP20 = height(20);
export const HP25 = height(25);
export const HP30 = height(30);
export const HP40 = height(40);
export const HP45 = height(45);
export const HP50 = height(50);
export const HP80 = height(80);
export const HP90 = height(90);
export const HP100 = height(100);

export const FONT_SIZE = {
  xxtiny: width(1.5),
  petite: width(2),
  xtiny: width(2.5),
  tiny: width(3.1),
  xmini: width(3.5),
  mini: width(3.8),
  slight: width(4.1),
  small: width(4.5),
  medium: width(4.8),
  large: width(5.2),
  huge: width(5.9),
  massive: width(6.6),
  extraMassive: width(8),
  semiJumbo: 32,
  jumbo: 38,
} as const;

export const ICON_SIZE = {
  xxtiny: width(1.5),
  xtiny: width(2.5),
  tiny: width(3.1),
  xmini: width(3.5),
  mini: width(3.8),
  slight: width(4.1),
  small: width(4.5),
  large: width(5.2),
  huge: width(6),
  massive: width(8),
  extraMassive: width(25),
} as const;

export const IMAGE_SIZE = {
  badge: width(3),
  xtiny: width(4.5),
  tiny: width(6),
  xmini: width(7),
  mini: width(8),
  xsmall: width(10),
  small: width(12),
  medium: width(14),
  regular: width(15),
  large: width(16),
  huge: width(20),
  massive: width(25),
  extraMassive: width(30),
  ultraMassive: width(40),
  fullSemi: width(90),
  full: width(100),
} as const;

export const LOADER_SIZE = {
  tiny: width(5),
  xmini: width(7),
  mini: width(10),
  slight: width(15),
  small: width(25),
  large: width(50),
} as const;

export type FontSize = keyof typeof FONT_SIZE;
export type IconSize = keyof typeof ICON_SIZE;
export type ImageSize = keyof typeof IMAGE_SIZE;
export type LoaderSize = keyof typeof LOADER_SIZE;
