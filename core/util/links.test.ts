import { linkify } from '@/core/unused/linkify';

import { getYoutubeId } from './getYoutubeId';
import { isWebAddress, toWebAddress } from './isWebAddress';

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
])('the video of %s is %s', (address, id) => {
  expect(getYoutubeId(address)).toBe(id);
});

test.each([
  ['https://velumo.id/a?b=c', 'https://velumo.id/a?b=c'],
  [' HTTP://velumo.id ', 'HTTP://velumo.id'],
  ['www.velumo.id/a', 'http://www.velumo.id/a'],
  ['javascript:alert(1)', undefined],
  ['intent://scan/#Intent;end', undefined],
  ['file:///etc/hosts', undefined],
  ['https://', undefined],
  ['not an address', undefined],
  [undefined, undefined],
])('%s opens as %s', (given, opened) => {
  expect(toWebAddress(given)).toBe(opened);
  if (opened === undefined) expect(isWebAddress(given)).toBe(false);
});

test.each([
  ['lihat https://a.id/x?b=1&c=2.', 'lihat <a href="https://a.id/x?b=1&amp;c=2" target="_blank">https://a.id/x?b=1&amp;c=2</a>.'],
  ['ke www.a.id, ya', 'ke <a href="http://www.a.id" target="_blank">www.a.id</a>, ya'],
  ['tulis ke budi@a.co.id', 'tulis ke <a href="mailto:budi@a.co.id">budi@a.co.id</a>'],
  ['di tokopedia.com saja', 'di <a href="http://tokopedia.com">tokopedia.com</a> saja'],
  ['di toko.co.id', 'di <a href="http://toko.co.id">toko.co.id</a>'],
  ['di foo.community', 'di foo.community'],
  ['<b onclick="x">hai</b> & kamu', '&lt;b onclick=&quot;x&quot;&gt;hai&lt;/b&gt; &amp; kamu'],
  ['<mention id=812>Raka & Co</mention> halo', '<mention id=812>Raka & Co</mention> halo'],
  ['<mention id=8 onclick=x>Raka</mention>', '&lt;mention id=8 onclick=x&gt;Raka&lt;/mention&gt;'],
])('linkify: %s', (text, html) => {
  expect(linkify(text)).toBe(html);
});
