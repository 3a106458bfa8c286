import type { FollowEntry } from '@/core/api/records/followEntry';
import { readFlag, readNumber } from '@/core/util/read';

import type { RouteName } from '../routeParams';

import type { LinkParameters } from './linkParameters';

interface FindFriendParams {
  /** The tab that is selected at first: 0 for artists, 1 for people. */
  initialTab?: number;
  /** True if the member is looking for somebody to chat with. */
  isMessage?: boolean;
  /** The screen from which the member came. If a conversation leads back to the chat list, the list gets this value. */
  fromScreen?: RouteName;
  /** Called when the member goes back or has sent a message, so that the previous screen can refresh its content. */
  onRefresh?: () => unknown;
}

export interface ExploreRoutes {
  /** `peoples` contains the first people in the list of suggestions. The screen loads the others. */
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
