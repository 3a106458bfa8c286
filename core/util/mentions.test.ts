import { addMention, findTypedMention, insertMention, readMentions, writeMentions } from './mentions';

const BUDI = { id: '12', name: 'Budi' };
const ANA = { id: '22', name: 'Ana' };
const ANA_SARI = { id: '21', name: 'Ana Sari ' };

/** Finds the mention that is being typed. In `marked`, "|" is the position of the cursor. */
const typed = (marked: string) => {
  const cursor = marked.indexOf('|');
  const text = marked.replace('|', '');
  return { text, mention: findTypedMention(text, cursor) };
};

test.each([
  ['@|', undefined],
  ['@B|', undefined],
  ['@Bu|', '@Bu'],
  ['halo @ana s|', '@ana s'],
  ['halo @Ana |', '@Ana '],
  ['@Bu|di apa kabar', '@Budi'],
  ['@Bu| apa kabar', '@Bu'],
  ['@Bu |di', undefined],
  ['baris satu\n@dé|', '@dé'],
  ['@Ana, @Bu|', '@Bu'],
  ['@Ana, lalu|', undefined],
  ['|@Budi', undefined],
  ['surat@budi|', undefined],
])('in "%s" the mention being typed is %s', (marked, keyword) => {
  expect(typed(marked).mention?.keyword).toBe(keyword);
});

test.each([
  ['@Bu|', 'Budi |'],
  ['halo @Bu| apa kabar', 'halo Budi |apa kabar'],
  ['halo @bu|d, dan @Ana', 'halo Budi |, dan @Ana'],
])('choosing Budi changes "%s" to "%s"', (before, after) => {
  const { text, mention } = typed(before);
  if (!mention) throw new Error('nothing typed');
  const chosen = insertMention(text, mention, ' Budi ');
  expect(`${chosen.text.slice(0, chosen.cursor)}|${chosen.text.slice(chosen.cursor)}`).toBe(after);
});

test.each([
  [' Budi halo ', [BUDI], '<mention id=12>Budi</mention> halo'],
  ['Budi dan Budi', [BUDI, BUDI], '<mention id=12>Budi</mention> dan <mention id=12>Budi</mention>'],
  ['Budi dan Budi', [BUDI], '<mention id=12>Budi</mention> dan Budi'],
  ['Budi, Budi!', [BUDI, { id: '99', name: 'Budi' }], '<mention id=12>Budi</mention>, <mention id=99>Budi</mention>!'],
  ['Ana Sari dan Ana', [ANA, ANA_SARI], '<mention id=21>Ana Sari</mention> dan <mention id=22>Ana</mention>'],
  ['Ana Sari, Ana Sari', [ANA, ANA_SARI], '<mention id=21>Ana Sari</mention>, Ana Sari'],
  ['Budiman, bukan Budi', [BUDI], 'Budiman, bukan <mention id=12>Budi</mention>'],
  ['1 < 2 & <b>"tebal"</b>', [BUDI], '1 &lt; 2 &amp; &lt;b&gt;&quot;tebal&quot;&lt;/b&gt;'],
  ['Raka & Co. (Trio) ikut', [{ id: '8', name: 'Raka & Co. (Trio)' }], '<mention id=8>Raka &amp; Co. (Trio)</mention> ikut'],
])('"%s" is sent as HTML with its mentions', (text, mentions, html) => {
  expect(writeMentions(text, mentions)).toBe(html);
  expect(
    readMentions(html)
      .map((piece) => piece.text)
      .join(''),
  ).toBe(text.trim());
});

test('a new mention replaces a deleted one with the same name, but no others', () => {
  const other = { id: '99', name: 'Budi' };
  expect(addMention('Budi dan An', [ANA, BUDI], other)).toEqual([ANA, other]);
  expect(addMention('Budi dan Budi', [BUDI], other)).toEqual([BUDI, other]);
});

test('only the first of thousands of mentions become links, but the whole text is kept', () => {
  const pieces = readMentions('<mention id=12>Budi</mention> '.repeat(5000));
  expect(pieces.length).toBeLessThan(100);
  expect(pieces.map(({ text }) => text).join('')).toBe('Budi '.repeat(5000));
});

test.each([
  ['halo <mention id=12>Budi</mention>, apa?', [{ text: 'halo ' }, { text: 'Budi', id: '12' }, { text: ', apa?' }]],
  ['<p>satu</p><p>dua<br/>tiga</p>', [{ text: 'satu\ndua\ntiga' }]],
  ['a<script>alert("x")</script>b<img src=x onerror="alert(1 > 0)">c', [{ text: 'abc' }]],
  ['<a href="javascript:alert(1)">klik</a> <!-- x -->ini', [{ text: 'klik ini' }]],
  ['1 < 2 dan 3 > 2 &amp;lt;', [{ text: '1 < 2 dan 3 > 2 &lt;' }]],
  ['<mention id=12 onclick=x>Budi</mention>', [{ text: 'Budi', id: '12' }]],
  ['<mention id="12"><b>Budi</b></mention>', [{ text: 'Budi', id: '12' }]],
  ['', []],
])('"%s" is split into text and mentions', (html, pieces) => {
  expect(readMentions(html)).toEqual(pieces);
});
