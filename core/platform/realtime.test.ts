import Library from 'pusher-js';
import { AppState } from 'react-native';

import { sendRetrySignal } from '@/core/util/retrySignal';

import { subscribeChannel } from './realtime';

// Use the build of pusher-js for phones, as Metro does. By default, Jest uses the build for Node.
jest.mock('pusher-js', () => jest.requireActual('pusher-js/react-native'));

interface Socket {
  send: () => void;
  close: () => void;
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onclose?: (event: object) => void;
}

jest.useFakeTimers();
const sockets: Socket[] = [];
globalThis.WebSocket = jest.fn(() => {
  const socket: Socket = { send: () => undefined, close: () => undefined };
  sockets.push(socket);
  return socket;
}) as unknown as typeof WebSocket;

const receive = (event: string, data: object, channel?: string) =>
  sockets.at(-1)?.onmessage?.({ data: JSON.stringify({ event, channel, data: JSON.stringify(data) }) });
const connect = () => {
  sockets.at(-1)?.onopen?.();
  receive('pusher:connection_established', { socket_id: '1.1', activity_timeout: 120 });
};
const backOnline = () => (Library as unknown as { Pusher: typeof Library }).Pusher.Runtime.getNetwork().emit('online');
const returnToApp = () => jest.mocked(AppState.addEventListener).mock.calls.forEach(([, listener]) => listener('active'));

test('live events arrive on phones, and a connection that breaks unnoticed is soon restored', async () => {
  const listener = jest.fn();
  subscribeChannel('812').bind('new_message', listener);
  await jest.advanceTimersByTimeAsync(50);
  connect();
  await jest.advanceTimersByTimeAsync(50);
  receive('new_message', { from: '813' }, '812');
  expect(listener).toHaveBeenCalledWith({ from: '813' });

  // A connection can break while the app is in the background, and when the phone changes from Wi-Fi to mobile data.
  for (const event of [returnToApp, () => sendRetrySignal()]) {
    const { length } = sockets;
    event();
    await jest.advanceTimersByTimeAsync(11_000);
    expect(sockets).toHaveLength(length + 1);
    connect();
  }
});

test('the pauses between connection attempts grow, but end when the member returns to the app or goes online', async () => {
  /** Closes the connection, and resolves with the number of seconds until the next attempt to connect. */
  const pauseAfterBreak = async () => {
    connect();
    sockets.at(-1)?.onclose?.({});
    const { length } = sockets;
    const since = Date.now();
    while (sockets.length === length) await jest.advanceTimersByTimeAsync(100);
    return (Date.now() - since) / 1000;
  };
  expect(await pauseAfterBreak()).toBeLessThan(2.5);
  for (let times = 0; times < 5; times += 1) await pauseAfterBreak();
  expect(await pauseAfterBreak()).toBeGreaterThan(59);

  for (const event of [returnToApp, backOnline]) {
    setTimeout(event, 3000);
    expect(await pauseAfterBreak()).toBeCloseTo(3, 0);
  }
});
