import { sendRequest } from '@/core/api/sendRequest';
import { getLuckyTovo, postCheckInToday } from '@/core/api/endpoints/rewards';
import { mapResult } from '@/core/api/envelope';
import { idempotentCreate } from '@/core/services/idempotentCreate';

/** Counts once a day. After a lost answer the strip of days tells what it gave. */
export const checkIn = idempotentCreate(postCheckInToday, {
  fetchExisting: async ({ id_user }) =>
    mapResult(await sendRequest(getLuckyTovo, { id_user }), (overview) =>
      overview?.checked_in ? overview.daily_checkin.filter((day) => day.checked_in).slice(-1) : [],
    ),
  resultOf: ({ lucky_box, point }) => ({ lucky_box, point }),
});
