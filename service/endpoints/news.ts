/*
 * Provides the news overview and the extra fields of a single news item.
 */
import type { Fields, Id } from '@/core/util/read';

import type { Handlers } from '../api';
import { serializeListing, listingsOf } from '../serializers/listing';
import type { Listing, State } from '../state';

export function newsDetail(state: State, listing: Listing, viewer: Id): Fields {
  // One logged 'news_feedback' entry by this viewer for this item is enough to mark it as
  // answered.
  const answered = state.logs.some(
    (log) => log.type === 'news_feedback' && log.id_user === viewer && log.id_ads === listing.id_ads,
  );
  return {
    other_news: listingsOf(state, 'news_update')
      .filter((one) => one !== listing)
      .slice(0, 4)
      .map((one) => serializeListing(state, one)),
    additional_data: JSON.stringify({ ...listing.additional_data, news_feedback: answered ? { is_feedback: 1 } : {} }),
  };
}

export const news: Handlers = {
  'GET v2/ads/news': (request, state) => {
    const news = listingsOf(state, 'news_update').map((one) => serializeListing(state, one));
    // The first five items are shown separately, so paging starts at the sixth and does not repeat
    // them.
    return { latest_news: news.slice(0, 5), all_news: request.page(news.slice(5)) };
  },
};
