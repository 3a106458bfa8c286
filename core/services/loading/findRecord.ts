import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { Paging } from '@/core/util/appConstants';
import type { Id } from '@/core/util/read';

import { createListLoader } from './listLoader';

interface Lookup<R> {
  load: (page: Paging) => Promise<ApiResult<readonly R[]>>;
  keyExtractor: (record: R) => Id;
  /** See `createListLoader`. */
  endsOnEmptyPage?: boolean;
}

/**
 * Searches a paginated list for a record. Resolves with `null` if the list doesn't contain the record, and with `undefined`
 * if the list can't be loaded.
 */
export async function findRecord<R>(id: Id, { load, ...options }: Lookup<R>): Promise<R | null | undefined> {
  const list = createListLoader<R>({
    ...options,
    onChange: () => undefined,
    load: async (page) => {
      const response = await load(page);
      if (isAccepted(response)) return response.result;
      // The service may refuse a page after the last one instead of sending an empty list.
      return page.start > 0 && outcomeOf(response) === 'refused' ? [] : undefined;
    },
  });
  await list.reload();
  for (;;) {
    const { hasFailed, hasNextPageFailed, rows } = list.page;
    if (hasFailed || hasNextPageFailed) return undefined;
    const found = rows?.find((record) => options.keyExtractor(record) === id);
    if (found || list.isAtEnd) return found ?? null;
    await list.loadMore();
  }
}
