import { getYoutubeId } from './getYoutubeId';
import { isWebUrl, toWebUrl } from './isWebUrl';

const ID = 'dQw4w9_-XcQ';

test.each([
  [`https://www.youtube.com/watch?v=${ID}`, ID],
  [`https://m.youtube.com/watch?app=desktop&v=${ID}&t=10`, ID],
  [`http://youtu.be/${ID}?t=4`, ID],
  [`youtu.be/${ID}`, ID],
  [`https://www.youtube.com/embed/${ID}`, ID],
  [`https://www.youtube.com/v/${ID}#x`, ID],
  [`https://youtu.be/${ID.slice(1)}`, false],
  [`https://youtu.be/${ID}a`, false],
  [`https://example.com/watch?v=${ID}`, false],
  [`https://example.com/?u=youtube.com/watch?v=${ID}`, false],
  [`https://notyoutube.com/watch?v=${ID}`, false],
  ['https://www.youtube.com/channel/abc', false],
  ['', false],
  [undefined, false],
])('the video id of %s is %s', (url, id) => {
  expect(getYoutubeId(url)).toBe(id);
});

test.each([
  ['https://velumo.id/a?b=c', 'https://velumo.id/a?b=c'],
  [' HTTP://velumo.id ', 'HTTP://velumo.id'],
  ['www.velumo.id/a', 'http://www.velumo.id/a'],
  ['https://velumo.id/lagu baru.mp3', 'https://velumo.id/lagu%20baru.mp3'],
  ['javascript:alert(1)', undefined],
  ['javascript:alert(1)//https://a.id', undefined],
  ['intent://scan/#Intent;end', undefined],
  ['file:///etc/hosts', undefined],
  ['https://', undefined],
  ['https://velumo.id (resmi)', undefined],
  ['not an address', undefined],
  [undefined, undefined],
])('the URL "%s" is opened as %s', (given, opened) => {
  expect(toWebUrl(given)).toBe(opened);
  if (opened === undefined) expect(isWebUrl(given)).toBe(false);
});
