import type { FollowEntry } from '@/core/api/records/followEntry';
import { readFlag, readId, readNumber } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { RouteName } from '../routeParams';
import type { LinkParameters } from './linkParameters';

interface FindFriendParams {
  /** 0 artists, 1 people. */
  initialTab?: number;
  /** Finds somebody to write to. */
  isMessage?: boolean;
  /** What lies under the chat list after a conversation that began here. */
  fromScreen?: RouteName;
  /** Runs on the way back. */
  onRefresh?: () => unknown;
}

export interface ExploreRoutes {
  /** The first rows of the list. */
  FriendSuggestionScreen: { peoples?: readonly FollowEntry[] } | undefined;
  VelumoBlogScreen: undefined;
  ArtistSpotlightScreen: undefined;
  NewArtistListScreen: undefined;
  NewMusicListScreen: undefined;
  PopularArtistListScreen: undefined;
  ArtistSpotlightSearchScreen: undefined;
  NewsDetailScreen: { id_ads?: Id };
  FindFriendScreen: FindFriendParams | undefined;
  SearchScreen: undefined;
}

export const exploreLinks: LinkParameters<ExploreRoutes> = {
  FriendSuggestionScreen: {},
  VelumoBlogScreen: {},
  ArtistSpotlightScreen: {},
  NewArtistListScreen: {},
  NewMusicListScreen: {},
  PopularArtistListScreen: {},
  ArtistSpotlightSearchScreen: {},
  NewsDetailScreen: { id_ads: readId },
  FindFriendScreen: { initialTab: readNumber, isMessage: readFlag },
  SearchScreen: {},
};
