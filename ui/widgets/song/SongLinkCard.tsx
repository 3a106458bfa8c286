import type { SharedPortfolioItem } from '@/core/api/records/sharedPortfolioItem';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import { Touchable } from '@/ui/kit/buttons/Touchable';

import { ShareCardRow } from '../share/ShareCardRow';
import { usePagePreview } from '../texts/usePagePreview';

/** A transparent picture, shown if the page of the song has no preview picture. */
const TRANSPARENT_PICTURE =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAQAAAC1HAwCAAAAC0lEQVR42mNkYAAAAAYAAjCB0C8AAAAASUVORK5CYII=';

/** The card of a shared song from another website. The picture comes from the preview of the song's web page. */
export function SongLinkCard({ data: { additional_data: song, description, title } }: { data: SharedPortfolioItem }) {
  const page = usePagePreview(song.url_song);
  return (
    <Touchable
      isLarge
      role="link"
      opacity={0.8}
      onPress={() => NavigateToInternalBrowser({ url: song.url_song }, { isLogged: true })}
    >
      <ShareCardRow
        label="Play Song"
        title={title}
        subtitle={description || 'No description'}
        image={page?.cover ?? TRANSPARENT_PICTURE}
      />
    </Touchable>
  );
}
