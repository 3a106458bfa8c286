import { isAccepted } from '@/core/api/envelope';
import type { Answer } from '@/core/api/envelope';
import type { Paging } from '@/core/util/appConstants';
import type { Id } from '@/core/util/read';

import { paging } from './paging';

interface Lookup<R> {
  load: (page: Paging) => Promise<Answer<readonly R[]>>;
  keyOf: (record: R) => Id;
}

/** Goes through one of the service's lists for a record. Null when it isn't there, nothing when the service doesn't tell. */
export async function findRecord<R>(id: Id, { load, keyOf }: Lookup<R>): Promise<R | null | undefined> {
  const list = paging<R>({
    keyOf,
    onChange: () => undefined,
    load: async (page) => {
      const answer = await load(page);
      return isAccepted(answer) ? answer.result : undefined;
    },
  });
  await list.reload();
  for (;;) {
    const { isFailed, isMoreFailed, rows } = list.page;
    if (isFailed || isMoreFailed) return undefined;
    const found = rows?.find((record) => keyOf(record) === id);
    if (found || list.isAtEnd) return found ?? null;
    await list.loadMore();
  }
}
