import { once } from 'node:events';
import type { IncomingMessage } from 'node:http';
import { Duplex } from 'node:stream';

import { Broker } from './broker';
import { WebSocketConnection } from './http/webSocket';

test.each([
  ['a message without a topic', [0x30, 0]],
  ['an incomplete subscription', [0x82, 3, 0, 1, 0]],
])('%s closes only the connection, and the service continues', async (_name, packet) => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const socket = new Duplex({ read: () => undefined, write: (_part, _encoding, done) => done() });
  new Broker().connect((events) => new WebSocketConnection(socket, events, {} as IncomingMessage));
  socket.push(Buffer.from([0x82, packet.length, ...packet]));
  await once(socket, 'finish');
});
