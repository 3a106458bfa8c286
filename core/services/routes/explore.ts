import type { FollowEntry } from '@/core/api/records/followEntry';
import { readFlag, readNumber } from '@/core/util/read';

import type { RouteName } from '../routeParams';

import type { LinkParameters } from './linkParameters';

interface FindFriendParams {
  /** 0 for artists, 1 for people. */
  initialTab?: number;
  /** True if the member is looking for somebody to chat with. */
  isMessage?: boolean;
  /** If the member starts a chat here, the back button leads to the chat list and then to this screen. */
  fromScreen?: RouteName;
  /** Called when the member goes back. */
  onRefresh?: () => unknown;
}

export interface ExploreRoutes {
  /** `peoples` contains the first rows of the list. */
  FriendSuggestionScreen: { peoples?: readonly FollowEntry[] } | undefined;
  VelumoBlogScreen: undefined;
  ArtistSpotlightScreen: undefined;
  NewArtistListScreen: undefined;
  NewMusicListScreen: undefined;
  PopularArtistListScreen: undefined;
  ArtistSpotlightSearchScreen: undefined;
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
  FindFriendScreen: { initialTab: readNumber, isMessage: readFlag },
  SearchScreen: {},
};
