import { AppState } from 'react-native';

import { subscribeChannel } from './realtime';

// What Metro takes for phones; Jest would take the build for Node.
jest.mock('pusher-js', () => jest.requireActual('pusher-js/react-native'));

interface Socket {
  send: () => void;
  close: () => void;
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
}

test('live events arrive on phones, and soon again after the connection was lost behind another app', async () => {
  jest.useFakeTimers();
  const sockets: Socket[] = [];
  globalThis.WebSocket = jest.fn(() => {
    const socket: Socket = { send: () => undefined, close: () => undefined };
    sockets.push(socket);
    return socket;
  }) as unknown as typeof WebSocket;
  const tell = (event: string, data: object, channel?: string) =>
    sockets.at(-1)?.onmessage?.({ data: JSON.stringify({ event, channel, data: JSON.stringify(data) }) });

  const heard = jest.fn();
  subscribeChannel('812').bind('new_message', heard);
  await jest.advanceTimersByTimeAsync(50);
  sockets[0]?.onopen?.();
  tell('pusher:connection_established', { socket_id: '1.1', activity_timeout: 120 });
  await jest.advanceTimersByTimeAsync(50);
  tell('new_message', { from: '813' }, '812');
  expect(heard).toHaveBeenCalledWith({ from: '813' });

  jest.mocked(AppState.addEventListener).mock.calls.forEach(([, listener]) => listener('active'));
  await jest.advanceTimersByTimeAsync(11_000);
  expect(sockets).toHaveLength(2);
});
