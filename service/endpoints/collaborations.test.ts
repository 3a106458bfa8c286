import { post, startService } from '../testService';

startService();

test('others can’t change what is a member’s own', async () => {
  const foreign = { id_ads: '2201', id_user: '813' };
  expect((await post('/v2/ads/remove_ads', foreign)).body).toMatchObject({ code: 500, message: 'This listing is not yours' });
  expect((await post('/v2/ads/remove_ads', { ...foreign, id_user: '812' })).body.code).toBe(200);
});
