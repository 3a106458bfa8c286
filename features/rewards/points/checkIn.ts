import { getLuckyTovo, postCheckInToday } from '@/core/api/endpoints/rewards';
import { mapResult } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { idempotentCreate } from '@/core/services/idempotentCreate';

/**
 * Sends the check-in for today. If the response is lost, loads the overview, which shows whether the check-in was counted
 * and which reward it has given.
 */
export const checkIn = idempotentCreate(postCheckInToday, {
  fetchExisting: async ({ id_user }) =>
    mapResult(await sendRequest(getLuckyTovo, { id_user }), (overview) =>
      overview?.checked_in ? overview.daily_checkin.filter((day) => day.checked_in).slice(-1) : [],
    ),
  resultOf: ({ lucky_box, point }) => ({ lucky_box, point }),
});
