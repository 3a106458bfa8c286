import { createSound } from '@/core/platform/sound';

/** The one sound that the songs of all portfolios play through, so that only one of them plays at a time. */
export const sharedSound = createSound();
