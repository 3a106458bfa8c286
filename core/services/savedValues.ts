import type { Journey } from '@/core/api/records/journey';
import type { PerformanceSchedule } from '@/core/api/records/performanceSchedule';
import type { Id } from '@/core/util/read';
import { isNewer, markAsNewest } from '@/core/util/recency';

import { onMemberSwitch } from './switchMember';

type Work = Pick<Journey, 'id_journey'> & Partial<Pick<Journey, 'additional_data'>>;
type Concert = Pick<PerformanceSchedule, 'id_schedule'>;

/**
 * Keeps the values with which the member has last saved each work or concert in a form.
 *
 * A form for editing starts with a record from a list. After the form was saved, the list contains the old record until it
 * has loaded again, which takes some time and may fail. If the member opened the form again and it started with the old
 * record, the next correction would undo the previous one. The same is true while the form is still being saved.
 */
export function createSavedValues<V extends object>() {
  const saved = new Map<Id, V>();
  /** The values that are being saved. They are newer than every record. */
  const pending = new Map<Id, V>();
  onMemberSwitch(() => {
    saved.clear();
    pending.clear();
  });
  const set = (id: Id, values: V): void => void saved.set(id, markAsNewest(values));
  return {
    /** Call this after the service has accepted the form. `id` is the id of the work or concert. */
    set,
    /**
     * Call this instead of `set` if the member can close the form while it is being saved. `saving` must resolve with true if
     * the service has accepted the form.
     */
    setWhileSaving: async (id: Id, values: V, saving: Promise<boolean>): Promise<void> => {
      pending.set(id, values);
      if (await saving) set(id, values);
      // The member may have opened the form again and be saving another change.
      if (pending.get(id) === values) pending.delete(id);
    },
    /**
     * Returns the values that are being saved, or else the saved ones. If the record was received after they were saved, returns
     * `undefined`.
     */
    newerThan(record: Work | Concert | undefined): V | undefined {
      if (!record) return undefined;
      const isConcert = 'id_schedule' in record;
      const id = isConcert ? record.id_schedule : record.id_journey;
      const unconfirmed = pending.get(id);
      if (unconfirmed) return unconfirmed;
      const values = saved.get(id);
      // Use the object that `markAsNewest` marked when the record was received. For a work, this is its `additional_data`.
      const received = isConcert ? record : record.additional_data;
      return values && received && isNewer(values, received) ? values : undefined;
    },
  };
}
