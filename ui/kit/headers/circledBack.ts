import { WHITE } from '@/core/util/colors';

/** The way back as some headers show it: white on a dark circle. */
export const CIRCLED_BACK = { iconLeftBackground: 'dark-circle', iconLeftColor: WHITE, iconLeftSize: 'small' } as const;
