import { WHITE } from '@/core/util/colors';

/** Props for `HeaderNormal` that show the back button in white on a dark circle. */
export const CIRCLED_BACK = { iconLeftBackground: 'dark-circle', iconLeftColor: WHITE, iconLeftSize: 'small' } as const;
