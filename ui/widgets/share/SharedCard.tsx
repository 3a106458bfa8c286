import { Touchable } from '@/ui/kit/buttons/Touchable';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { ShareCardRow } from './ShareCardRow';
import type { SharedCardDefinition } from './sharedCardDefinition';

interface Props<R> {
  card: SharedCardDefinition<R>;
  record: R;
  isExpired?: boolean;
  navigateTo: NavigateTo;
}

/**
 * The card of shared content. `card` defines the texts, the picture and the layout, and which screen opens when the card is
 * pressed.
 */
export function SharedCard<R extends { readonly title: string }>({ card, record, isExpired = false, navigateTo }: Props<R>) {
  const { label, title = () => record.title, subtitle, image, layout: Layout, hasRoundPicture, opacity = 0.5, open } = card;
  const texts = { label, title: title(record), subtitle: subtitle(record), image: image?.(record) };
  return (
    <Touchable
      isLarge
      onPress={() => open(record, navigateTo)}
      disabled={isExpired && !card.opensExpired}
      opacity={isExpired ? 1 : opacity}
    >
      {Layout ? <Layout {...texts} /> : <ShareCardRow {...texts} showImage={!!image} imageRound={hasRoundPicture} />}
    </Touchable>
  );
}
