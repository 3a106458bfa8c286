import { getLuckyTovo, postCheckInToday } from '@/core/api/endpoints/rewards';
import { mapResult } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { idempotentCreate } from '@/core/services/idempotentCreate';

/**
 * Checks in for today, which counts once a day. If the response is lost, the result is read from the list of days in the
 * overview.
 */
export const checkIn = idempotentCreate(postCheckInToday, {
  fetchExisting: async ({ id_user }) =>
    mapResult(await sendRequest(getLuckyTovo, { id_user }), (overview) =>
      overview?.checked_in ? overview.daily_checkin.filter((day) => day.checked_in).slice(-1) : [],
    ),
  resultOf: ({ lucky_box, point }) => ({ lucky_box, point }),
});
