import { toHttpsUrl } from './toHttpsUrl';

test.each([
  ['http://www.velumo.id/a?b=http://c.id', 'https://www.velumo.id/a?b=http://c.id'],
  ['https://velumo.id', 'https://velumo.id'],
  ['http://127.0.0.1:4000/v1', 'http://127.0.0.1:4000/v1'],
  ['http://192.168.1.5:4000/media/a.jpg', 'http://192.168.1.5:4000/media/a.jpg'],
  ['file:///cache/a.jpg', 'file:///cache/a.jpg'],
])('a phone loads %s as %s', (url, loaded) => {
  expect(toHttpsUrl(url)).toBe(loaded);
});
