import { getCity, getCompany, getGenreInterest, getJob } from '@/core/api/endpoints/pickLists';
import { jobTitleCase } from '@/core/util/jobTitleCase';

/**
 * Props for pickers that load their suggestions from the service. Each of these constants contains an endpoint, the name of
 * its request parameter for the typed text, and the names of the response fields that contain a suggestion's text and id.
 */
export const CITY_SOURCE = {
  suggestion: getCity,
  suggestionKey: 'city_name',
  suggestionPathResult: 'city_name',
  suggestionPathValue: 'id_city',
} as const;

export const GENRE_SOURCE = {
  suggestion: getGenreInterest,
  suggestionKey: 'interest_name',
  suggestionPathResult: 'interest_name',
} as const;

export const JOB_SOURCE = { suggestion: getJob, suggestionKey: 'job_title', suggestionPathResult: 'job_title' } as const;

/** Like `JOB_SOURCE`, but each word of a suggested profession begins with a capital letter. */
export const CAPITALIZED_JOB_SOURCE = { ...JOB_SOURCE, reformatFromApi: jobTitleCase } as const;

export const COMPANY_SOURCE = {
  suggestion: getCompany,
  suggestionKey: 'company_name',
  suggestionPathResult: 'company_name',
} as const;
