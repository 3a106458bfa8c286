import { AppConfig } from './appConfig';
import { isPrivateUrl } from './privateNetwork';

test.each([
  ['http://192.168.1.1/reboot.png', true],
  ['//10.0.0.1/a.png', true],
  ['http://１９２.168.1.1/a.png', true],
  ['https://velumo.id/a.png', false],
  ['https://velumo.id@192.168.1.1/a.png', true],
  ['HTTP:/\\127.1/a.png', true],
  ['/\t/127.0.0.1/a.png', true],
  ['https://velumo.id\t@127.0.0.1/a.png', true],
  [' https://velumo.id ', false],
  ['/assets/a.png', false],
  ['data:image/png;base64,AA', false],
  ['file:///photos/a.png', false],
  [`${AppConfig.apiUrl}media/a.png`, false],
])('%s is private: %s', (url, isOwn) => {
  expect(isPrivateUrl(url)).toBe(isOwn);
});
