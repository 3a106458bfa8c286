import { readAdRecords } from '@/core/api/records/adRecord';
import { readCollabScreenData } from '@/core/api/records/collabScreenData';
import type { CollabScreenData } from '@/core/api/records/collabScreenData';
import { readContentFields } from '@/core/api/records/exploreContent';
import type { ExploreScreenData } from '@/core/api/records/exploreContent';
import { readFlag, readJsonFields } from '@/core/util/read';

/**
 * Parses the cached content of the explore tab. Returns an empty object if the JSON is invalid or if the content was never
 * loaded.
 */
export function readExploreCache(json: string): Partial<ExploreScreenData> {
  const cached = readJsonFields(json);
  if (!readFlag(cached.isLoaded)) return {};
  return { ...readContentFields(cached), announcementList: readAdRecords(cached.announcementList), isLoaded: true };
}

export const readCollabCache = (json: string): CollabScreenData => readCollabScreenData(json);
