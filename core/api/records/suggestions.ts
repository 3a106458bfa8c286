import { listOf, readId, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readInterest, readMemberLocation } from './userRecord';

// These functions read the suggestions for pickers from a response. Don't rename the fields, because a picker finds the text
// of a suggestion by its field name.

export const readJobTitles = listOf(recordOf<{ job_title: string }>({ job_title: readText }));
export const readCompanies = listOf(recordOf<{ company_name: string }>({ company_name: readText }));
export const readCities = listOf(readMemberLocation);
export const readInterests = listOf(readInterest);

export interface Country {
  id_country: Id;
  country_name: string;
}

export const readCountries = listOf(recordOf<Country>({ id_country: readId, country_name: readText }));

export interface JobGroup {
  id_job_group: Id;
  job_group_name: string;
  /** The URL of a picture. */
  icon: string;
}

export const readJobGroups = listOf(recordOf<JobGroup>({ id_job_group: readId, job_group_name: readText, icon: readText }));

export interface TopGenre {
  genre_name: string;
  /** The URL of a picture. */
  icon: string;
}

export const readTopGenres = listOf(recordOf<TopGenre>({ genre_name: readText, icon: readText }));
