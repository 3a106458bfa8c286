import { ApiEndpoints } from './apiEndpoints';
import { clientHttp } from './clientHttp';

const response = { status: 200, data: { code: 200, result: {} } };
const get = jest.spyOn(clientHttp, 'get').mockResolvedValue(response);
const post = jest.spyOn(clientHttp, 'post').mockResolvedValue(response);

test('every endpoint has a valid path', () => {
  for (const { route } of Object.values(ApiEndpoints)) expect(route.path).toMatch(/^v[123]\/[\w/]+\w$/);
});

test('a caller can override default parameters, but not fixed ones', async () => {
  await ApiEndpoints.getProfileSongs(Object.assign({ id_user: '5' }, { type: 'video' }));
  expect(get).toHaveBeenLastCalledWith('/v1/journey', { params: { id_user: '5', type: 'song' } });
  await ApiEndpoints.getProfileDataShare({ id: '4', type: 'explore' });
  expect(get).toHaveBeenLastCalledWith('/v1/share/dataShare', { params: { id: '4', type: 'explore' } });
  await ApiEndpoints.getCurrentSDKVersion({ id_user: '5' });
  expect(get).toHaveBeenLastCalledWith('/v1/settings/detail', { params: { setting_name: 'sdk', key_name: 'min' } });
});

test('a POST request sends its fixed parameters in the query, not in the body', async () => {
  await ApiEndpoints.postProfileUpdateAbout({ id_user: '5', about_me: 'Halo' });
  expect(post).toHaveBeenLastCalledWith(
    '/v1/users/update_user',
    { id_user: '5', about_me: 'Halo' },
    { params: { update_type: 'about_me' } },
  );
  await ApiEndpoints.deleteJourney('42');
  expect(post).toHaveBeenLastCalledWith('/v1/journey/remove_journey', { id_journey: '42' }, { params: undefined });
});

test('converts the response to an uploaded song to the usual format', async () => {
  post.mockResolvedValueOnce({ status: 200, data: { id_song: 77 } });
  expect((await ApiEndpoints.postMusicFile(new FormData())).data).toMatchObject({ code: 200, result: { id_song: '77' } });
  post.mockResolvedValueOnce({ status: 200, data: { code: 500, message: 'Too large' } });
  expect((await ApiEndpoints.postMusicFile(new FormData())).data).toMatchObject({ code: '500', message: 'Too large' });
  post.mockResolvedValueOnce({ status: 200, data: { code: 200, message: 'Success' } });
  expect((await ApiEndpoints.postMusicFile(new FormData())).data).toEqual({ code: 500, result: { id_song: '' } });
});

test('converts the result of an accepted response, but not of a refusal', async () => {
  get.mockResolvedValueOnce({ status: 200, data: { code: '200', result: { id_user: 5, chat_key: 'secret' } } });
  expect((await ApiEndpoints.getProfileDetail({ id_user: '5' })).data.result).toEqual({ id_user: '5' });
  get.mockResolvedValueOnce({ status: 200, data: { code: 500, result: 'no' } });
  expect((await ApiEndpoints.getProfileDetail({ id_user: '5' })).data.result).toBe('no');
});

test('an order with a payment page and a voucher with the status "success" are accepted, whatever their `code`', async () => {
  for (const code of [undefined, 500]) {
    const order = { package_type: 'Pro', duration: '1 bulan', payment_channel: 'gopay' };
    const result = { redirect_payment: 'https://pay.id' };
    post.mockResolvedValueOnce({ status: 200, data: { code, result } });
    expect((await ApiEndpoints.postMembershipPlan(order)).data).toMatchObject({ code: 200, result });
    post.mockResolvedValueOnce({ status: 200, data: { code, result: {} } });
    expect((await ApiEndpoints.postMembershipPlan(order)).data.code).not.toBe(200);
    get.mockResolvedValueOnce({ status: 200, data: { code, status: 'success', result: { amount_discount: '15' } } });
    const voucher = await ApiEndpoints.getSubscriptionVoucher({ type: 'premium_user', voucher_code: 'HEMAT15' });
    expect(voucher.data).toMatchObject({ code: 200, result: { amount_discount: 15 } });
  }
});

test('if there are no listings, lists are empty, but announcements and single listings are refused', async () => {
  get.mockResolvedValue({ status: 200, data: { code: 500, message: 'Ads is empty', result: null } });
  expect((await ApiEndpoints.getAds({ category: 'video' })).data).toMatchObject({ code: 200, result: [] });
  expect((await ApiEndpoints.getNews({})).data).toMatchObject({ code: 200, result: { latest_news: [], all_news: [] } });
  expect((await ApiEndpoints.getAnnouncements({})).data).toMatchObject({ code: 500 });
  expect((await ApiEndpoints.getAdsDetail({ id_ads: '9' })).data).toMatchObject({ code: 500, message: 'Ads is empty' });
  get.mockResolvedValue({ status: 200, data: { code: 500, message: 'Data not found' } });
  expect((await ApiEndpoints.getAds({ category: 'video' })).data).toMatchObject({ code: 200, result: [] });
  for (const message of ['User not found', 'id_user cannot be empty']) {
    get.mockResolvedValue({ status: 200, data: { code: 500, message } });
    expect((await ApiEndpoints.getAds({ category: 'video' })).data).toMatchObject({ code: 500 });
  }
});
