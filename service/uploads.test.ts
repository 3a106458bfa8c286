import { createState } from './state';
import { storeFile } from './uploads';

test.each([
  ['audio/mpeg', 'audio/mpeg'],
  ['image/png', 'image/png'],
  ['text/html', 'application/octet-stream'],
  ['image/svg+xml', 'application/octet-stream'],
  ['audio/x+xml', 'application/octet-stream'],
  ['audio/mpeg, text/html', 'application/octet-stream'],
])('a file sent as %s is served as %s', (type, served) => {
  const state = createState(() => undefined);
  storeFile(state, { name: 'lagu.mp3', type, data: Buffer.from('<script>alert(1)</script>') });
  expect([...state.uploads.values()]).toMatchObject([{ type: served }]);
});
