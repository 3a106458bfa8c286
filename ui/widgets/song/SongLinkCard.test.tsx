import { fireEvent, render, screen } from '@testing-library/react-native';

import { readSharedPortfolioItem } from '@/core/api/records/sharedPortfolioItem';
import { openInSystemBrowser } from '@/core/platform/systemBrowser';

import { SongLinkCard } from './SongLinkCard';

jest.mock('@/core/platform/systemBrowser', () => ({ openInSystemBrowser: jest.fn(async () => undefined) }));
jest.mock('../texts/usePagePreview', () => ({ usePagePreview: () => null }));

test('a shared Spotify song opens outside the app, because Spotify plays nothing in the in-app browser', () => {
  const url_song = 'https://open.spotify.com/track/1';
  render(
    <SongLinkCard data={readSharedPortfolioItem({ id: '1', type: 'song', title: 'Senja', additional_data: { url_song } })} />,
  );
  fireEvent.press(screen.getByRole('link'));
  expect(jest.mocked(openInSystemBrowser).mock.calls).toEqual([[url_song]]);
});
