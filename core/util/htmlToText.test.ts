import { htmlToText } from './htmlToText';

test.each([
  ['<p>Satu</p><p>dua<br>tiga &amp; <b>em</b>pat</p>', 'Satu dua tiga & empat'],
  ['  Hanya\n kata ', 'Hanya kata'],
  ['<script>run()</script><img src="https://a.example.com/a.png" alt="Foto">', ''],
])('the text of "%s" is "%s"', (html, words) => expect(htmlToText(html)).toBe(words));
