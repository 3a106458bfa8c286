import { findLinks, firstLink } from './findLinks';

test.each([
  ['Tonton https://a.example.com/x?y=1#z ya', ['https://a.example.com/x?y=1#z']],
  ['(lihat https://a.example.com/lagu_(2020)).', ['https://a.example.com/lagu_(2020)']],
  ['https://a.example.com, HTTP://B.id!', ['https://a.example.com', 'HTTP://B.id']],
  ['Cek www.velumo.co.id/musik, atau velumo.id.', ['http://www.velumo.co.id/musik', 'http://velumo.id']],
  ['Kirim ke demo@velumo.id, bukan ke velumo.id', ['mailto demo@velumo.id', 'http://velumo.id']],
  ['🎵velumo.id🔥 Info:bit.ly/x web=velumo.id', ['http://velumo.id', 'http://bit.ly/x', 'http://velumo.id']],
  [
    'linktr.ee/rani, forms.gle/a1B2 rani.lnk.to/ep spoti.fi/3x',
    ['http://linktr.ee/rani', 'http://forms.gle/a1B2', 'http://rani.lnk.to/ep', 'http://spoti.fi/3x'],
  ],
  ['gitar, bass, dll.saya. Iya.ya, kopi.es/teh, Sdr.it/x.com https://a.to', ['https://a.to']],
  ['https://youtu.be/dQw4w9WgXc_ https://a.id/"x', ['https://youtu.be/dQw4w9WgXc_', 'https://a.id/']],
  ['*https://bit.ly/abc* ~bit.ly/x~ `https://a.id`', ['https://bit.ly/abc', 'http://bit.ly/x', 'https://a.id']],
  ['_*https://a.id/x_y*_, *Daftar: https://a.id/x*', ['https://a.id/x_y', 'https://a.id/x']],
  [
    '「https://a.id/?t=b=」 Daftar＝https://a.id/?t=b= IG|https://a.id/x|WA|https://b.id/y',
    ['https://a.id/?t=b=', 'https://a.id/?t=b=', 'https://a.id/x', 'https://b.id/y'],
  ],
  ['https://b.id/?u=https://c.id', ['https://b.id/?u=https://c.id']],
  ['_Tonton https://youtu.be/dQw4w9WgXc_ @_rani.id', ['https://youtu.be/dQw4w9WgXc_']],
  ['Email=demo@velumo.id 📩a_b@velumo.id *c@velumo.id*', ['mailto demo@velumo.id', 'mailto a_b@velumo.id', 'mailto c@velumo.id']],
  ['Follow IG @_senja dan TikTok https://www.tiktok.com/@senja_', ['https://www.tiktok.com/@senja_']],
  ['https://instagram.com/_raka dan https://instagram.com/ayu_', ['https://instagram.com/_raka', 'https://instagram.com/ayu_']],
  ['@raka._music https://a.id/raka_ https://a.id/~b', ['https://a.id/raka_', 'https://a.id/~b']],
  ['🔥*Daftar: https://a.id/y* Info:_*https://a.id/z*_', ['https://a.id/y', 'https://a.id/z']],
  ['Kirim ke A&R@label.co.id & b@label.co.id', ['mailto A&R@label.co.id', 'mailto b@label.co.id']],
  ['mailto:demo@velumo.id ftp://a.id', ['mailto demo@velumo.id']],
  ['Sampai jumpa.di sana, main jam 19.30. EP.com-nya belum', []],
  ['javascript://alert(1) file:///etc/passwd https://', []],
  ['1 < 2 & <b>tebal</b>', []],
])('finds the links in "%s"', (text, links) => {
  const pieces = findLinks(text);
  expect(pieces.map((piece) => piece.text).join('')).toBe(text);
  expect(pieces.flatMap(({ url, email }) => (email ? `mailto ${email}` : (url ?? [])))).toEqual(links);
});

test.each([
  ['thousands of closing brackets', `http://a.id/${')'.repeat(8000)}`],
  ['thousands of opening brackets', `http://a.id/${'(a'.repeat(20_000)}`],
  ['a very long word', `${'a'.repeat(50_000)} http://a.id/`],
  ['thousands of unclosed formatting signs', `${'*_'.repeat(20_000)} http://a.id/`],
  ['a very long host name', `${'a.'.repeat(50_000)} http://a.id/`],
])('finds the link in a malicious text with %s', (_name, text) => {
  expect(firstLink(text)).toBe('http://a.id/');
});

test('only the first of thousands of links become tappable, but the whole text is kept', () => {
  const pieces = findLinks('a.id '.repeat(10_000));
  expect(pieces.length).toBeLessThan(300);
  expect(pieces.map(({ text }) => text).join('')).toBe('a.id '.repeat(10_000));
});

test('firstLink returns the first web address and ignores e-mail addresses', () => {
  expect(firstLink('a@b.id c.id d.id')).toBe('http://c.id');
  expect(firstLink('tanpa tautan')).toBeUndefined();
});
