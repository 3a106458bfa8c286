import { render, screen } from '@testing-library/react-native';

import { HtmlText } from './HtmlText';

test.each([
  ['paragraphs', '<p>a'],
  ['formatted words', '<b>a</b>b'],
])('a text with thousands of %s is shown completely, but in few parts', (_name, part) => {
  render(<HtmlText html={`<p>Awal</p>${part.repeat(8000)}<p>Akhir</p>`} />);
  expect(screen.getByText('Awal')).toBeVisible();
  expect(screen.getByText(/a[^]*Akhir$/)).toBeVisible();
  expect(screen.getAllByText(/./).length).toBeLessThan(1500);
});
