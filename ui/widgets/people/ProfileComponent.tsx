import { getProfileDataShare } from '@/core/api/endpoints/timeline';
import type { SharedPortfolioItem } from '@/core/api/records/sharedPortfolioItem';
import { sendRequest } from '@/core/api/sendRequest';
import { viewerId } from '@/core/store/viewerId';
import type { Id } from '@/core/util/read';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { PORTFOLIO_CARDS } from '../share/portfolioCards';
import { SharedCard } from '../share/SharedCard';
import { createCardCache, SharedRecord } from '../share/SharedRecord';
import { SharedScheduleCard } from '../share/SharedScheduleCard';
import { SongLinkCard } from '../song/SongLinkCard';
import { SongPlayerCard } from '../song/SongPlayerCard';

interface Props {
  /** The id of a song, video, artwork or experience. Ignored if `id_artist` or `id_schedule` is set. */
  id?: Id;
  id_artist?: Id;
  id_schedule?: Id;
  /** The height of the placeholder that is shown while the content is loading. */
  loaderHeight?: number;
  showTopics?: boolean;
  /** Called if the service no longer has the content. */
  onNotFound?: () => void;
  navigateTo: NavigateTo;
}

function lookupOf({ id = '', id_artist, id_schedule }: Props): { id: Id; related_to: string } {
  if (id_artist) return { id: id_artist, related_to: 'id_user' };
  if (id_schedule) return { id: id_schedule, related_to: 'id_schedule' };
  return { id, related_to: 'id_journey' };
}

const cardCache = createCardCache<SharedPortfolioItem>();

/** A card for a member's work, profile or announced concert. It is shown inside other content, such as a post. */
export function ProfileComponent(props: Props) {
  const { loaderHeight = 104, showTopics = false, onNotFound, navigateTo } = props;
  const lookup = lookupOf(props);
  const name = `${lookup.related_to} ${lookup.id}`;
  const load = () => sendRequest(getProfileDataShare, { ...lookup, id_user: viewerId() });
  const renderCard = (record: SharedPortfolioItem) => {
    if (record.type === 'schedule') return <SharedScheduleCard schedule={record} />;
    if (record.type === 'song') {
      return record.additional_data.in_app_player ? <SongPlayerCard data={record} /> : <SongLinkCard data={record} />;
    }
    const card = PORTFOLIO_CARDS[record.type];
    if (!card) return <Text size="mini">{record.type}</Text>;
    return <SharedCard card={card} record={record} navigateTo={navigateTo} />;
  };
  return (
    <SharedRecord
      key={name}
      cachedResult={cardCache.get(name)}
      generation={cardCache.generation}
      height={loaderHeight}
      showTopics={showTopics}
      load={() => cardCache.load(name, load)}
      onNotFound={onNotFound}
    >
      {renderCard}
    </SharedRecord>
  );
}
