import { clientHttp, HttpError } from '@/core/api/clientHttp';
import { dispatcher } from '@/core/api/dispatcher';
import { post } from '@/core/api/endpoint';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { NETWORK_BUSY, NETWORK_OFFLINE, NETWORK_ONLINE, settingDispatcher } from '@/core/store/setting';
import { appStore } from '@/core/store/store';

import { watchUnansweredRequests } from './unansweredRequests';

jest.spyOn(ErrorReporter, 'notify').mockImplementation(() => undefined);
const endpoint = post('v1/some/thing');
const network = () => appStore.getState().setting.network;

test('shows in the whole app that the service is busy, until it responds again', async () => {
  jest.useFakeTimers();
  const stop = watchUnansweredRequests();
  const failure = new HttpError('v1/some/thing', 'no connection');
  jest.spyOn(clientHttp, 'post').mockRejectedValue(failure);
  const check = jest.spyOn(clientHttp, 'get').mockRejectedValueOnce(failure);
  await expect(dispatcher(endpoint, {})).rejects.toBe(failure);
  expect(network()).toBe(NETWORK_BUSY);
  await jest.advanceTimersByTimeAsync(5_000);
  expect(check).toHaveBeenCalledTimes(1);
  check.mockResolvedValueOnce({ status: 200, data: { code: 500 } });
  await jest.advanceTimersByTimeAsync(9_000);
  expect(network()).toBe(NETWORK_BUSY);
  await jest.advanceTimersByTimeAsync(1_000);
  expect(network()).toBe(NETWORK_ONLINE);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(check).toHaveBeenCalledTimes(2);

  appStore.dispatch(settingDispatcher.setNetwork(NETWORK_OFFLINE));
  await expect(dispatcher(endpoint, {})).rejects.toBe(failure);
  expect(network()).toBe(NETWORK_OFFLINE);
  stop();
  jest.useRealTimers();
});
