import type { Id } from '@/core/util/read';

export interface SharedItem {
  id: Id;
  type: 'timeline' | 'profile' | 'song' | 'explore';
  title: string;
  /** The id of the shared member. An empty string if something else is shared. */
  id_artist: Id;
  id_episode: Id;
}

function kindOfId({ type, id_artist }: SharedItem): string {
  if (type === 'explore') return 'id_ads';
  return type === 'profile' && id_artist ? 'id_user' : 'id_journey';
}

/**
 * Returns the request fields that identify the shared content. A post is identified by `idJourney`, which is only known
 * after the post has been loaded.
 */
export const shareRequest = (item: SharedItem, idJourney?: Id) => ({
  id: item.type === 'timeline' ? (idJourney ?? '') : item.id,
  related_to: kindOfId(item),
  title: item.title,
  ...(item.id_episode && { id_episode: item.id_episode }),
});
