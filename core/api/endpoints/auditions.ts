/*
 * Lists auditions and their cities, sends a member's entry to an audition, and creates new
 * auditions. The two loading calls pass `LIST`, so an empty-list refusal reaches their readers as
 * an accepted `[]`. The entry and the form are sent as JSON bodies, and their results aren't
 * converted.
 */
import { readTexts } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { get, LIST, LONG_TIMEOUT, post } from '../endpoint';
import { readEventAuditions } from '../records/eventAuditions';
import type { EventAuditions } from '../records/eventAuditions';

import type { UserParams, Page } from './parameters';

interface AuditionList extends Page {
  status: 'active';
  location_name?: string | readonly string[];
}
export const getAdsSubmission = get<AuditionList, EventAuditions>('v2/ads/event_audition', readEventAuditions, LIST);

/** Loads the names of the cities that have auditions or events. */
export const getAdsSubmissionLocation = get<object, readonly string[]>(
  'v2/ads/submission_location',
  (cities) => readTexts(cities),
  {
    ...LIST,
    withoutParameters: true,
  },
);

interface AuditionEntry extends UserParams {
  id_ads: Id;
  band_name: string;
  phone: string;
  instagram?: string;
  social_media?: readonly string[];
  category?: string;
  id_journey?: readonly Id[];
  id_file_attachment?: Id;
}
export const postAdsJobRegister = post<AuditionEntry>('/v1/ads/apply_job_collaboration');

interface AuditionForm extends UserParams {
  title: string;
  location_name: string;
  /** The format of `startDate` and `endDate` is "DD/MM/YYYY". */
  startDate: string;
  endDate: string;
  /** The picture as Base64. */
  image: string;
  genre: readonly string[];
  benefits: readonly (string | null)[];
  description: string;
  term_condition: string;
  submission_reference: string;
}
/**
 * `category` goes into the query string and not into the JSON body, so the request is
 * `v1/ads/create_ads?category=submission`. The form has no such field, so callers can't choose
 * another category.
 */
export const postAdsSubmission = post<AuditionForm>('v1/ads/create_ads', undefined, {
  query: { category: 'submission' },
  ...LONG_TIMEOUT,
});
