/*
 * Checks over HTTP that a stranger's attempt to delete a listing is refused, and that the owner's
 * attempt also clears the listing from the owner's project notifications.
 */
import { get, post, startService } from '../testService';

startService();

test('only the owner can delete a listing, and a deleted listing disappears from the activities', async () => {
  const activities = async () => JSON.stringify((await get('/v1/notification?id_user=812&type=Project')).body);
  expect(await activities()).toContain('collaboration/2201');
  const foreign = { id_ads: '2201', id_user: '813' };
  // The refusal is reported by the code in the body.
  expect((await post('/v2/ads/remove_ads', foreign)).body).toMatchObject({ code: 500, message: 'This listing is not yours' });
  expect((await post('/v2/ads/remove_ads', { ...foreign, id_user: '812' })).body.code).toBe(200);
  expect(await activities()).not.toContain('collaboration/2201');
});
