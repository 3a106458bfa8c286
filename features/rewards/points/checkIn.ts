import { getLuckyTovo, postCheckInToday } from '@/core/api/endpoints/rewards';
import { mapResult } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { idempotentSend } from '@/core/services/changes/idempotentCreate';

/**
 * Sends today's check-in. If the response is lost, loads the overview of the points programme. It shows whether the service
 * has counted the check-in, and which reward the member got for it.
 */
export const checkIn = idempotentSend(postCheckInToday, {
  fetchResult: async ({ id_user }) =>
    mapResult(await sendRequest(getLuckyTovo, { id_user }), (overview) =>
      overview?.checked_in ? overview.daily_checkin.filter((day) => day.checked_in).at(-1) : undefined,
    ),
});
