import { getExploreDataShare } from '@/core/api/endpoints/timeline';
import { readSharedListing } from '@/core/api/records/sharedListing';
import type { SharedListing } from '@/core/api/records/sharedListing';
import { sendRequest } from '@/core/api/sendRequest';
import { viewerId } from '@/core/store/viewerId';
import type { Id } from '@/core/util/read';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { listingCard } from '../share/listingCards';
import { SharedCard } from '../share/SharedCard';
import { createCardCache, SharedRecord } from '../share/SharedRecord';
import { TopicChips } from '../share/TopicChips';

interface Props {
  id: Id;
  /** Only set if a single episode of a podcast album was shared. */
  id_episode?: Id;
  /** The listing's record. If undefined, the component loads the record. */
  data?: object;
  showTopics?: boolean;
  /** Called if the service no longer has the listing. */
  onNotFound?: () => void;
  navigateTo: NavigateTo;
}

const cardCache = createCardCache<SharedListing>();

/** Shows a listing as a card, for example in a post, in the share form or in the search results. */
export function ExploreComponent({ id, id_episode, data, showTopics = false, onNotFound, navigateTo }: Props) {
  const renderCard = (record: SharedListing) => {
    const card = listingCard(record, !!id_episode);
    if (!card) return <Text size="mini">{record.category}</Text>;
    return <SharedCard card={card} record={record} isExpired={record.isExpired} navigateTo={navigateTo} />;
  };

  if (data) {
    const record = { ...readSharedListing(data), id };
    return (
      <>
        {renderCard(record)}
        {showTopics && <TopicChips topics={record.topics} />}
      </>
    );
  }
  const name = `${id} ${id_episode}`;
  const load = () => sendRequest(getExploreDataShare, { id, id_user: viewerId(), id_episode: id_episode || undefined });
  return (
    <SharedRecord
      key={name}
      cachedResult={cardCache.get(name)}
      generation={cardCache.generation}
      height={90}
      showTopics={showTopics}
      load={() => cardCache.load(name, load)}
      onNotFound={onNotFound}
    >
      {renderCard}
    </SharedRecord>
  );
}
