import { isPrivateHost } from './isPrivateHost';

test.each([
  [
    'localhost',
    'router',
    'printer.local',
    'a.localhost.',
    '127.0.0.1',
    '10.1.2.3',
    '192.168.1.1',
    '172.20.0.1',
    '169.254.169.254',
    '100.100.1.1',
    '0.0.0.0',
    '2130706433',
    '0x7f.1',
    '127.1',
    '010.1.1.1',
    '[::1]',
    '[::ffff:10.0.0.1]',
  ],
  ['192.168.1.１', '①92。168｡1．1', 'ｌocalhost', 'printer.loc\u00adal', '10.0.0.1\u200b'],
])('%s and similar hosts are private', (...hosts) => {
  expect(hosts.filter((host) => !isPrivateHost(host))).toEqual([]);
});

test('hosts on the internet are not private', () => {
  expect(['velumo.id', 'WWW.Example.com', 'local.id', '10.com', 'a_b.xn--p1ai'].filter(isPrivateHost)).toEqual([]);
});
