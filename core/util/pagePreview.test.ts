import { PreviewParser } from './pagePreview';

const PAGE_URL = 'https://nada.example.com/a/b?x=1';
const EMPTY_PREVIEW = {
  title: '',
  description: '',
  image: undefined,
  icon: 'https://nada.example.com/favicon.ico',
  cover: undefined,
};

function read(html: string) {
  const reader = new PreviewParser(PAGE_URL);
  // The app downloads pages in chunks, which may end anywhere, even inside a tag. So this function also splits the HTML.
  for (let at = 0; at < html.length && reader.addChunk(html.slice(at, at + 1000)); at += 1000);
  return reader.preview();
}

test.each([
  [
    'title and picture come from Open Graph tags if there are any',
    `<title>Judul</title><meta property="og:title" content="Caf&eacute; &amp; Co > 1"><meta content='Isi' name=Description>
     <meta property=og:description content=lain><meta name="og:image" content="/satu.jpg"><meta property="og:image" content="//cdn.example.com/dua.jpg">
     <link rel="apple-touch-icon" href="apel.png"><link rel="icon" href="/ikon.png"><body><img src="tiga.jpg"><link rel="shortcut icon" href="x.png">`,
    {
      title: 'Café & Co > 1',
      description: 'Isi',
      image: 'https://nada.example.com/satu.jpg',
      icon: 'https://nada.example.com/a/apel.png',
      cover: 'https://nada.example.com/satu.jpg',
    },
  ],
  [
    'without preview tags, the title and the first picture of the page are used',
    '<TITLE lang=id>\n Kata&#39;kata \n</TITLE><script>"<img src=no.jpg>"</script><noscript><img src="pixel.gif"></noscript>' +
      '<p>a<svg><title>Ikon</title></svg><img src="data:image/gif;base64,R0"><img alt="" src="x.jpg"><img src="y.jpg">',
    { ...EMPTY_PREVIEW, title: "Kata'kata", image: 'https://nada.example.com/a/x.jpg' },
  ],
  [
    'a linked preview picture is preferred to the pictures in the page',
    '<link rel="image_src" href="javascript:alert(1)"><link rel="image_src" href="https://a.id/p.png"><img src="x.jpg"><meta name="twitter:image" content="/t.png">',
    { ...EMPTY_PREVIEW, image: 'https://a.id/p.png' },
  ],
  ['an empty page has an empty preview', '', EMPTY_PREVIEW],
  ['thousands of unclosed tags are ignored', `<title>Ada</title>${'<meta '.repeat(70_000)}`, { ...EMPTY_PREVIEW, title: 'Ada' }],
  [
    'very long texts are shortened',
    `<link rel=icon href="https://a.id/${'a'.repeat(90_000)}"><title>${'a'.repeat(90_000)}</title><meta name=description content="${'b'.repeat(90_000)}">`,
    { ...EMPTY_PREVIEW, title: 'a'.repeat(500), description: 'b'.repeat(500) },
  ],
  [
    'the content of very deeply nested tags is ignored',
    `<title>Ada</title>${'<b>'.repeat(130_000)}<img src="x.jpg">`,
    { ...EMPTY_PREVIEW, title: 'Ada' },
  ],
])('%s', (_name, html, preview) => {
  expect(read(html)).toEqual(preview);
});

test('parsing stops as soon as the preview is complete', () => {
  const reader = new PreviewParser(PAGE_URL);
  expect(reader.addChunk('<head><meta property="og:image" content="a.jpg">')).toBe(true);
  expect(reader.addChunk('<title>Judul</title></head><body>')).toBe(false);
});
