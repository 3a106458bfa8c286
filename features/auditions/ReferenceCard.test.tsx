import { render, screen } from '@testing-library/react-native';

import { ReferenceCard } from './ReferenceCard';

test('a text that is not a URL is shown as the member typed it, with links for the URLs in it', () => {
  render(<ReferenceCard reference={'Bawa alat sendiri.\nDetail di velumo.id/tur'} />);
  expect(screen.getByText('Bawa alat sendiri.\nDetail di velumo.id/tur', { normalizer: String })).toBeVisible();
  expect(screen.getByRole('link')).toHaveTextContent('velumo.id/tur');
});
