import { readHtml } from './readHtml';
import type { HtmlBlock } from './readHtml';

/** Writes a block in a short form: "*" for bold, "[words](link)", "#" for a heading, "!" for a picture. */
const short = (block: HtmlBlock): string => {
  if (block.kind === 'picture') return `!${block.url}${block.link ? `(${block.link})` : ''}`;
  const words = block.spans.map(({ text, isBold, link, email, idUser }) => {
    const shown = isBold ? `*${text}*` : text;
    const target = link ?? email ?? (idUser && `@${idUser}`);
    return target ? `[${shown}](${target})` : shown;
  });
  const depth = block.depth ? '>'.repeat(block.depth) : '';
  return `${depth}${block.marker ? `${block.marker} ` : ''}${'#'.repeat(block.heading ?? 0)}${words.join('')}`;
};

test.each([
  ['plain text', 'Halo', ['Halo']],
  ['paragraphs', '<p>Satu\n  dua</p>\n<p>tiga<br>  empat</p><p>&nbsp;</p>', ['Satu dua', 'tiga\nempat']],
  [
    'headings and bold text',
    '<h2>Judul</h2>biasa <b>tebal</b> dan <strong class="x">kuat</strong>',
    ['##Judul', 'biasa *tebal* dan *kuat*'],
  ],
  [
    'lists',
    '<ul><li>a<li>b</ul><ol><li><p>satu</p></li><li>dua<ul><li>dalam</li></ul></li></ol>',
    ['>• a', '>• b', '>1. satu', '>2. dua', '>>• dalam'],
  ],
  [
    'links',
    '<a href="https://a.id/x?b=1&amp;c=2">a</a> <a href=www.b.com>b</a> <a href="//c.id">c</a> <a href="user/12">d</a>',
    ['[a](https://a.id/x?b=1&c=2) [b](http://www.b.com) [c](https://c.id) [d](user/12)'],
  ],
  [
    'spaces in URLs',
    '<a href="https://a.id/Syarat Lomba.pdf">a</a><img src="https://a.id/Foto 1.jpg">',
    ['[a](https://a.id/Syarat%20Lomba.pdf)', '!https://a.id/Foto%201.jpg'],
  ],
  ['e-mail links', '<a href="mailto: halo@velumo.id?subject=x">tulis</a>', ['[tulis](halo@velumo.id)']],
  [
    'mentions',
    'Hai <mention id=12>Budi</mention>, <a type="mention" href="https://velumo.id/user/7">Ana</a>',
    ['Hai [Budi](@12), [Ana](@7)'],
  ],
  [
    'anchors with a label',
    '<a type="mention" label="Ana &amp; Co" href="/user/7"></a> di <a type="link" label="sini" href="https://a.id"><b>http</b></a>, <a type="x" label="y" href="https://b.id">sana</a>',
    ['[Ana & Co](@7) di [sini](https://a.id), [sana](https://b.id)'],
  ],
  [
    'pictures',
    'a<img src="https://a.id/p.png" onload="x()">b<a href="https://b.id"><img src="//a.id/q.png"></a>',
    ['a', '!https://a.id/p.png', 'b', '!https://a.id/q.png(https://b.id)'],
  ],
  [
    'tables',
    '<table><tr><th>Jam</th><td>19.00</td></tr><tr><td>Kota</td><td>Solo</td></tr></table>',
    ['*Jam* 19.00', 'Kota Solo'],
  ],
  ['escaped characters', '1 < 2 &amp;&amp; 3 > 2 &lt;b&gt;', ['1 < 2 && 3 > 2 <b>']],
  ['an empty text', '', []],
])('parses %s', (_name, html, blocks) => {
  expect(readHtml(html).map(short)).toEqual(blocks);
});

test.each([
  ['<script>alert("</b>")</script>a<style>p{}</style>b'],
  ['a<script src=x>never closed? </script >b'],
  ['a<img src=x onerror="alert(1 > 0)">b'],
  ['a<img src="data:text/html,x">b'],
  ['<a href="javascript:alert(1)">ab</a>'],
  ['<a href=" java\nscript&#58;alert(1)">ab</a>'],
  ['<a href="data:text/html,x">ab</a>'],
  ['<a href="intent://x#Intent;end">ab</a>'],
  ['<a href="&#1;javascript:alert(1)">ab</a>'],
  ['<svg onload=x><a href="https://a.id">x</a></svg>ab'],
  ['<iframe src="https://a.id">x</iframe>ab<!-- <b>x</b>'],
  ['<div style="position:fixed" onclick="x()">ab</div>'],
  ['ab<script>x'],
])('keeps only the text of %s', (html) => {
  expect(readHtml(html).map(short)).toEqual(['ab']);
});

test('text typed by a member keeps its spaces and line breaks', () => {
  expect(readHtml('satu\n\n  dua ', { keepsSpaces: true }).map(short)).toEqual(['satu\n\n  dua ']);
});

const LONG = 'a'.repeat(1_000_000);

test.each([
  ['very deeply nested tags', `satu<b>dua${'<i>'.repeat(125_000)}tiga`, ['satu*dua*']],
  ['thousands of tags', `${'<b>a</b>&amp;'.repeat(20_000)}`, ['*a*&'.repeat(20_000)]],
  ['thousands of line breaks', `a${'<br>'.repeat(50_000)}b`, [`a${'\n'.repeat(50_000)}b`]],
  ['thousands of unfinished tags', `a${'<a '.repeat(50_000)}`, ['a']],
  ['thousands of "<" characters', '< '.repeat(50_000), ['< '.repeat(50_000).trim()]],
  ['a very long invalid link', `<a href="http://${'a'.repeat(50_000)}\u00a0b">a</a>`, ['a']],
  [
    'a very long link around many characters',
    `<a href="https://${LONG}">${'&amp;'.repeat(50_000)}</a>`,
    [`[${'&'.repeat(50_000)}](https://${LONG})`],
  ],
])('parses a malicious text with %s without blocking', (_name, html, blocks) => {
  expect(readHtml(html).map(short)).toEqual(blocks);
});
