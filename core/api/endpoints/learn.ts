/*
 * Loads the learning content and the startup videos, both with an empty list instead of an
 * empty-list refusal.
 */
import { get, LIST } from '../endpoint';
import { readAdRecords } from '../records/adRecord';
import type { AdRecord } from '../records/adRecord';
import { readLearnHub } from '../records/learnHub';
import type { LearnHub } from '../records/learnHub';

import type { UserParams } from './parameters';

export const getAdsVLLearn = get<UserParams, LearnHub>('v2/ads/velumo_learn', readLearnHub, LIST);

/**
 * `platform` isn't a default, so each caller has to pass it.
 */
export const getStartupVideo = get<{ platform: '1000zidaroz' }, readonly AdRecord[]>('v2/ads/video', readAdRecords, LIST);
