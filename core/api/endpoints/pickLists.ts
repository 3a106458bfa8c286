import { listOf, readText } from '@/core/util/read';

import { get } from '../endpoint';
import {
  readCities,
  readCompanies,
  readCountries,
  readInterests,
  readJobGroups,
  readJobTitles,
  readTopGenres,
} from '../records/suggestions';
import type { Country, JobGroup, TopGenre } from '../records/suggestions';
import type { Interest, MemberLocation } from '../records/userRecord';

import type { UserParams, Page } from './parameters';

type Suggestion = UserParams & Page;

export const getJob = get<Suggestion & { job_title?: string }, readonly { job_title: string }[]>('/v1/job', readJobTitles);
export const getCompany = get<Suggestion & { company_name?: string }, readonly { company_name: string }[]>(
  '/v1/company',
  readCompanies,
);
export const getCountry = get<Suggestion & { country_name?: string }, readonly Country[]>('/v1/location/country', readCountries);
export const getCity = get<Suggestion & { city_name?: string; offset?: number }, readonly MemberLocation[]>(
  '/v1/location/city',
  readCities,
);
export const getGenreInterest = get<Suggestion & { interest_name?: string }, readonly Interest[]>('/v1/interest', readInterests);
export const getJobGroup = get<{ profile_type?: string; created_by?: number }, readonly JobGroup[]>(
  '/v1/job/group',
  readJobGroups,
  { defaults: { created_by: 1 } },
);
export const getTopGenre = get<{ limit: number }, readonly TopGenre[]>('/v2/genre/top_genre', readTopGenres);
export const getGenreSuggestion = get<Record<string, never>, readonly string[]>('v2/genre/suggestion', listOf(readText));
