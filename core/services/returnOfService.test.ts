import { clientHttp, HttpError } from '@/core/api/clientHttp';
import { NETWORK_BUSY, NETWORK_ONLINE, settingDispatcher } from '@/core/store/setting';
import { appStore } from '@/core/store/store';

import { awaitReturnOfService } from './returnOfService';

test('a busy service is asked ever more rarely, until it gives any answer', async () => {
  jest.useFakeTimers();
  const get = jest.spyOn(clientHttp, 'get').mockRejectedValue(new HttpError('v1/settings', 'no connection'));
  awaitReturnOfService(() => appStore.dispatch(settingDispatcher.setNetwork(NETWORK_ONLINE)));
  await jest.advanceTimersByTimeAsync(60_000);
  expect(get).not.toHaveBeenCalled();

  appStore.dispatch(settingDispatcher.setNetwork(NETWORK_BUSY));
  const asked: number[] = [];
  for (let second = 1; second <= 100; second += 1) {
    const before = get.mock.calls.length;
    await jest.advanceTimersByTimeAsync(1000);
    if (get.mock.calls.length > before) asked.push(second);
  }
  expect(asked).toEqual([5, 15, 35, 65, 95]);

  // A failure that the service itself reports is an answer too.
  get.mockRejectedValue(new HttpError('v1/settings', 'HTTP status 500', { response: { status: 500, data: {} } }));
  await jest.advanceTimersByTimeAsync(30_000);
  expect(appStore.getState().setting.network).toBe(NETWORK_ONLINE);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(get).toHaveBeenCalledTimes(6);
});
