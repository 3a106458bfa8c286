import { getCity, getCompany, getGenreInterest, getJob } from '@/core/api/endpoints/pickLists';

/** What a picker asks for, the name under which typed text is sent, and where an entry has its text and id. */
export const CITIES = {
  suggestion: getCity,
  suggestionKey: 'city_name',
  suggestionPathResult: 'city_name',
  suggestionPathValue: 'id_city',
} as const;

export const GENRES = {
  suggestion: getGenreInterest,
  suggestionKey: 'interest_name',
  suggestionPathResult: 'interest_name',
} as const;

export const JOBS = { suggestion: getJob, suggestionKey: 'job_title', suggestionPathResult: 'job_title' } as const;

export const COMPANIES = {
  suggestion: getCompany,
  suggestionKey: 'company_name',
  suggestionPathResult: 'company_name',
} as const;
