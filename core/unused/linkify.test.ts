import { linkify } from './linkify';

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
])('converts the links in %s', (text, html) => {
  expect(linkify(text)).toBe(html);
});

test('converts a text with a very long word', () => {
  const word = 'a'.repeat(200_000);
  expect(linkify(`${word} b@a.id`)).toBe(`${word} <a href="mailto:b@a.id">b@a.id</a>`);
});
