import { render, screen } from '@testing-library/react-native';

import { HtmlText } from './HtmlText';

test("line breaks are kept in a text that a member typed, but don't count in HTML", () => {
  render(<HtmlText html={'1. Usia < 30\n2. Domisili Bandung &amp; Bogor'} />);
  expect(screen.getByText('1. Usia < 30\n2. Domisili Bandung & Bogor', { normalizer: String })).toBeVisible();
  screen.rerender(<HtmlText html={'<b>Usia</b>\n30'} />);
  expect(screen.getByText('Usia 30', { normalizer: String })).toBeVisible();
});

test.each([
  ['paragraphs', '<p>a'],
  ['formatted words', '<b>a</b>b'],
])('a text with thousands of %s is shown completely, but in few parts', (_name, part) => {
  render(<HtmlText html={`<p>Awal</p>${part.repeat(8000)}<p>Akhir</p>`} />);
  expect(screen.getByText('Awal')).toBeVisible();
  expect(screen.getByText(/a[^]*Akhir$/)).toBeVisible();
  expect(screen.getAllByText(/./).length).toBeLessThan(1500);
});
