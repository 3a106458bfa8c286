import { fileNameOf } from './fileNameOf';

test.each([
  ['file:///cache/Latihan%20malam.jpg', 'Latihan malam.jpg'],
  ['file:///cache/Diskon 50%.jpg', 'Diskon 50%.jpg'],
  ['', ''],
])('the file name of "%s" is "%s"', (uri, name) => expect(fileNameOf(uri)).toBe(name));
