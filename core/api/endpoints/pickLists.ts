import { get } from '../endpoint';
import type { Asker, Page } from './parameters';

type Suggestion = Asker & Page;

export const getJob = get<Suggestion & { job_title?: string }>('/v1/job');
export const getCompany = get<Suggestion & { company_name?: string }>('/v1/company');
export const getCountry = get<Suggestion & { country_name?: string }>('/v1/location/country');
export const getCity = get<Suggestion & { city_name?: string; offset?: number }>('/v1/location/city');
export const getGenreInterest = get<Suggestion & { interest_name?: string }>('/v1/interest');
export const getJobGroup = get<{ profile_type?: string; created_by?: number }>('/v1/job/group', undefined, {
  defaults: { created_by: 1 },
});
export const getTopGenre = get<{ limit: number }>('/v2/genre/top_genre');
export const getGenreSuggestion = get('v2/genre/suggestion');
