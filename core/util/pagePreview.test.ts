import { pagePreview } from './pagePreview';

const ADDRESS = 'https://nada.example.com/a/b?x=1';
const ICON = ['https://nada.example.com/favicon.ico'];

test.each([
  [
    'Open Graph comes first',
    `<title>Judul</title><meta property="og:title" content="Tom &amp; Jerry > 1"><meta content='Isi' name=Description>
     <meta property=og:description content=lain><meta name="og:image" content="/satu.jpg"><meta property="og:image" content="//cdn.example.com/dua.jpg">
     <img src="tiga.jpg"><link rel="apple-touch-icon" href="apel.png"><link rel="icon" href="/ikon.png">`,
    {
      title: 'Tom & Jerry > 1',
      description: 'Isi',
      images: ['https://nada.example.com/satu.jpg', 'https://cdn.example.com/dua.jpg'],
      favicons: ['https://nada.example.com/ikon.png', 'https://nada.example.com/a/apel.png'],
      cover: 'https://nada.example.com/satu.jpg',
    },
  ],
  [
    'a plain page shows its title and pictures',
    '<TITLE lang=id>\n Kata&#39;kata \n</TITLE><script>"<img src=no.jpg>"</script><img src="x.jpg"><img alt="" src="x.jpg"><img src="data:image/gif;base64,R0">',
    { title: "Kata'kata", description: '', images: ['https://nada.example.com/a/x.jpg'], favicons: ICON, cover: undefined },
  ],
  [
    'a linked picture goes before those of the page',
    '<link rel="image_src" href="javascript:alert(1)"><link rel="image_src" href="https://a.id/p.png"><img src="x.jpg"><meta name="twitter:image" content="/t.png">',
    { title: '', description: '', images: ['https://a.id/p.png'], favicons: ICON, cover: 'https://nada.example.com/t.png' },
  ],
  ['nothing', '', { title: '', description: '', images: [], favicons: ICON, cover: undefined }],
])('%s', (_name, html, preview) => {
  expect(pagePreview(html, ADDRESS)).toEqual(preview);
});

test('a picture or a sound has the icon of its site only', () => {
  expect(pagePreview('<title>x</title>', ADDRESS, false)).toEqual({ title: '', description: '', images: [], favicons: ICON });
});
