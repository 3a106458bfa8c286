import { createSound } from '@/core/platform/sound';

/** The player that the songs of all portfolios share, so that only one of them plays at a time. */
export const sharedSound = createSound();
