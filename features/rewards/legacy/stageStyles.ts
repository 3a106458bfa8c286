import type { PictureSource } from '@/core/platform/picture';
import {
  AZUL,
  GREY,
  GREY_CHAT,
  GREY_WARM,
  ICE_BLUE,
  LIPSTICK,
  LIPSTICK_DARK,
  LIPSTICK_LIGHT,
  PUMPKIN,
  PUMPKIN_DARK,
  PUMPKIN_LIGHT,
  SOFT_BLUE,
} from '@/core/util/colors';

type Colors = readonly [string, string];

/** The gradient for "Pro", one of the stages that members reach by collecting stars. Also used for unknown stages. */
const PRO_REWARD: Colors = ['rgba(76,76,76, 0.5)', 'rgba(143,143,143,0.3)'];

/** For each stage, the half-transparent gradient over the pictures of its rewards, from left to right. */
const REWARDS_STYLE: Readonly<Record<string, Colors | undefined>> = {
  PRO: PRO_REWARD,
  MASTER: ['rgba(0,35,78,0.5)', 'rgba(38,128,235, 0.3)'],
  LEGEND: ['rgba(77, 0, 4, 0.5)', 'rgba(201, 37, 45, 0.3)'],
};

export const rewardColors = (type: string): Colors => REWARDS_STYLE[type.toUpperCase()] ?? PRO_REWARD;

interface StageStyle {
  colors: Colors;
  background: string;
  shield?: { source: PictureSource; aspectRatio: number; opacity: number };
}

const ROOKIE: StageStyle = { colors: [GREY, GREY_WARM], background: GREY_CHAT };

const STAGE_STYLE: Readonly<Record<string, StageStyle | undefined>> = {
  ROOKIE,
  PRO: {
    colors: [AZUL, SOFT_BLUE],
    background: ICE_BLUE,
    shield: { source: require('@/assets/icons/shieldPro.png'), aspectRatio: 41 / 44, opacity: 1 },
  },
  MASTER: {
    colors: [LIPSTICK_DARK, LIPSTICK],
    background: LIPSTICK_LIGHT,
    shield: { source: require('@/assets/icons/shieldMaster.png'), aspectRatio: 40 / 44, opacity: 1 },
  },
  LEGEND: {
    colors: [PUMPKIN_DARK, PUMPKIN],
    background: PUMPKIN_LIGHT,
    shield: { source: require('@/assets/icons/shieldLegend.png'), aspectRatio: 43 / 44, opacity: 0.5 },
  },
};

export const stageStyle = (type: string): StageStyle => STAGE_STYLE[type.toUpperCase()] ?? ROOKIE;
