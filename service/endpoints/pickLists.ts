/*
 * Supplies the choices for form fields such as job, company, place and interest. Most lists are
 * filtered by the typed text through matching and then cut to a page. Some responses also carry
 * the member's current value as a recent search.
 */
import type { Id } from '@/core/util/read';

import { success } from '../api';
import type { ApiRequest, Handlers } from '../api';
import { COMPANIES, GENRES, JOBS, interestsNamed, jobGroups, topGenres } from '../seed/pickLists';
import { CITIES, COUNTRIES } from '../seed/places';
import { findMember } from '../serializers/person';
import type { State } from '../state';

/** Returns the items whose name contains the typed text. Names that begin with it come first. */
export function matching<T>(items: readonly T[], typed: string, nameOf: (item: T) => string): T[] {
  // Typing "ban" puts "Bandung" before "Urban", and within both groups the items keep their order.
  // An empty text is a prefix of every name, so it returns the whole list.
  const text = typed.toLowerCase();
  const isHit = (item: T): boolean => nameOf(item).toLowerCase().includes(text);
  const isFirst = (item: T): boolean => nameOf(item).toLowerCase().startsWith(text);
  // Names that begin with the text also contain it, so they are excluded from the second group to
  // avoid duplicates.
  return [...items.filter(isFirst), ...items.filter((item) => isHit(item) && !isFirst(item))];
}

/** Suggestions also contain the jobs and companies that members have entered themselves. */
const namesIn = (state: State, known: readonly string[], field: 'job_title' | 'company'): string[] => [
  ...new Set([...known, ...state.members.map((member) => member[field]).filter(Boolean)]),
];

/**
 * The key is both the parameter with the typed text and the name of the field in each returned
 * row.
 */
function names(request: ApiRequest, key: string, known: readonly string[]) {
  return request.page(matching(known, request.text(key), (name) => name)).map((name) => ({ [key]: name }));
}

/**
 * Returns the value from the member's own profile, at most one. An unknown member or an empty
 * field gives an empty list.
 */
function recently(state: State, id: Id, field: 'job_title' | 'company') {
  const value = findMember(state, id)?.[field];
  return { recentlySearch: value ? [{ value }] : [] };
}

export const pickLists: Handlers = {
  'GET v1/job': (request, state) =>
    success(names(request, 'job_title', namesIn(state, JOBS, 'job_title')), recently(state, request.id('id_user'), 'job_title')),
  'GET v1/company': (request, state) =>
    success(
      names(request, 'company_name', namesIn(state, COMPANIES, 'company')),
      recently(state, request.id('id_user'), 'company'),
    ),
  'GET v1/location/country': (request) =>
    request.page(matching(COUNTRIES, request.text('country_name'), (country) => country.country_name)),
  'GET v1/location/city': (request, state) => {
    const cities = matching(CITIES, request.text('city_name'), (city) => city.city_name);
    // The member stores only the id of the city, so its name is looked up here. The search covers
    // all cities, not just those that match the typed text.
    const own = CITIES.find((city) => city.id_city === findMember(state, request.id('id_user'))?.id_city);
    return success(request.page(cities), {
      recentlySearch: own ? [{ value: own.city_name, id_city: own.id_city }] : [],
    });
  },
  'GET v1/interest': (request) => request.page(interestsNamed(matching(GENRES, request.text('interest_name'), (name) => name))),
  'GET v1/job/group': (request) => jobGroups(request.text('profile_type')),
  'GET v2/genre/top_genre': (request) => topGenres(request.number('limit', 24)),
  'GET v2/genre/suggestion': () => GENRES.slice(0, 8),
};
