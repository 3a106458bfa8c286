/*
 * Tests the points programme through requests to the service: a finished mission pays once, and
 * check-in opens again at midnight in Jakarta. Both tests use member 812.
 */
import { readFields, readNumber } from '@/core/util/read';

import { get, post, startService } from '../testService';

startService();

const overview = async () => readFields((await get('/v2/gamification?id_user=812')).body.result);

test('members get the points of a mission only once', async () => {
  const points = async () => readNumber((await overview()).total_point);
  // Reading the overview also credits missions that are already finished, so the difference below
  // comes only from the likes.
  const before = await points();
  for (const id_related_to of ['9001', '9002', '9003', '9004', '9005', '9006', '9007', '9008']) {
    await post('/v1/timeline/send_like', { related_to: 'id_timeline', id_related_to, id_user: '812' });
  }
  // Points are added during a read, so a mission that paid twice would show in the second value.
  expect([await points(), await points()]).toEqual([before + 10, before + 10]);
});

test('the next check-in is possible from midnight in Jakarta, and the end date of the programme stays the same', async () => {
  // Jakarta is seven hours ahead of UTC, so this is 23:59 there, one minute before the new day.
  jest.useFakeTimers({
    now: new Date('2027-01-10T16:59:00Z'),
    doNotFake: ['nextTick', 'setImmediate', 'setTimeout', 'setInterval'],
  });
  try {
    const { endDate } = await overview();
    const checkIn = async () => (await post('/v2/gamification/checkin', { id_user: '812' })).body.code;
    expect([await checkIn(), await checkIn()]).toEqual([200, 500]);
    jest.setSystemTime(new Date('2027-01-10T17:00:00Z'));
    expect(await overview()).toMatchObject({ checked_in: 0, endDate });
    expect(await checkIn()).toBe(200);
  } finally {
    jest.useRealTimers();
  }
});
