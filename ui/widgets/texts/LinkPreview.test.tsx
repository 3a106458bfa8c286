import { render, screen } from '@testing-library/react-native';

import { fetchPagePreview } from '@/core/services/pagePreviewLoader';
import { switchMember } from '@/core/services/switchMember';

import { LinkPreview } from './LinkPreview';

jest.mock('@/core/platform/webPage', () => ({
  requestPage: async (_url: string, _signal: AbortSignal, onChunk: (html: string) => boolean) => {
    onChunk('<title>Nada</title>');
    return { status: 200, location: null };
  },
}));

test('a preview from the cache stays visible when a guest signs in, which clears the cache', async () => {
  await fetchPagePreview('https://a.id');
  const { rerender } = render(<LinkPreview text="https://a.id" />);
  expect(screen.getByText('Nada')).toBeVisible();
  await switchMember({ id_user: '812' });
  rerender(<LinkPreview text="https://a.id" />);
  expect(await screen.findByText('Nada')).toBeVisible();
});
