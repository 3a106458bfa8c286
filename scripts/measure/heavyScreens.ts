import type { SetAnswer, WalkRoute } from '../../e2e/fixtures';
import type { RouteParams } from '../../core/services/routeParams';

/** A list of the service's answer, drawn out to 500 rows. */
interface DrawnOut {
  /** With its query, as the app asks for it; the answer holds for every query. */
  path: string;
  /** Where the list stands, when the result itself is none. */
  list?: string;
  /** What the rows are told apart by. */
  id: string;
}

type At = { [K in WalkRoute]: { route: K; parameters?: RouteParams[K] } }[WalkRoute];

export type HeavyScreen = At & {
  name: string;
  /** 812 when it isn't given; null for a guest. */
  idUser?: string | null;
  long?: DrawnOut;
  answers?: readonly SetAnswer[];
  /** The name of a button that is pressed first. */
  press?: RegExp;
};

/**
 * Every long list and heavy screen has its row here. It is scrolled where a thumb would touch it, in the middle of the
 * window.
 */
export const heavyScreens: readonly HeavyScreen[] = [
  { name: 'Explore', route: 'ExploreScreen' },
  {
    name: 'Timeline, 500 posts',
    route: 'TimelineScreen',
    long: { path: '/v1/timeline/topic?id_user=812&id_topic=2&role=community', id: 'id_timeline' },
  },
  {
    name: 'Post, 500 comments',
    route: 'FeedDetailScreen',
    parameters: { idTimeline: '9001' },
    long: { path: '/v1/timeline/detail_comment?id_timeline=9001&id_user=812', id: 'id_comment' },
  },
  {
    name: 'Likes, 500 members',
    route: 'LikesScreen',
    parameters: { idTimeline: '9003' },
    long: { path: '/v1/timeline/get_liked?id_timeline=9003&id_viewer=812', list: 'user_like', id: 'id_user' },
  },
  {
    name: 'New music, 500 songs, one of them playing',
    route: 'NewMusicListScreen',
    long: { path: '/v2/artist?id_viewer=812&show=new_music', list: 'all_music', id: 'id_journey' },
    press: /^Putar/,
  },
  { name: 'Artist spotlight', route: 'ArtistSpotlightScreen' },
  {
    name: 'Artists to follow, 500 members',
    route: 'FindFriendScreen',
    long: { path: '/v2/artist/find_friend?id_viewer=812&show=artist', list: 'artist', id: 'id_user' },
  },
];
