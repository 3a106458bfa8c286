import { readSharedPortfolioItem } from '@/core/api/records/sharedPortfolioItem';

import { PORTFOLIO_CARDS } from './portfolioCards';

test.each([
  ['https://www.youtube.com/watch?v=Vlm0Live_01', 'youtube.com'],
  ['youtu.be/Vlm0Live_01', 'youtube.com'],
  ['https://Vimeo.com:443/1', 'vimeo.com'],
  // The card must not show another site than the one that it opens.
  ['https://evil.id/youtube.com', 'evil.id'],
  ['https://youtube.com@evil.id/', 'evil.id'],
  ['https://youtube.com.evil.id/', 'youtube.com.evil.id'],
  ['http://%', '%'],
  ['', ''],
])('the card of the video "%s" shows the site "%s"', (url_video, site) => {
  const record = readSharedPortfolioItem({ type: 'video', additional_data: { url_video } });
  expect(PORTFOLIO_CARDS.video?.subtitle(record)).toBe(site);
});
