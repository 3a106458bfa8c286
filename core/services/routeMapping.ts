import { getNotifMappingList } from '@/core/storage/localStorage';
import { isFields, readFields, readList, readText } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

import { NavigateToInternalBrowser } from './NavigateToInternalBrowser';
import type { RouteParams, SharedRoute } from './routeParams';

/** What notifications, links, banners and missions name as their target. */
export interface RouteRequest {
  /** The action key; "external_link" means a page of the web. */
  url_mobile?: string;
  /** The route's path, such as "profile/812", or the page's address. */
  url?: string;
}

export type OpenableRoute = SharedRoute | 'ExploreScreen';

export interface RouteTarget {
  to: OpenableRoute;
  payload: RouteParams[OpenableRoute];
  direct?: undefined;
}

export interface DirectTarget {
  to?: undefined;
  payload?: undefined;
  /** Opens the page. Whatever a caller hands over changes nothing. */
  direct: (...handedOver: unknown[]) => void;
}

const openable = new Set<string>();

/** The service's mapping can name anything; only routes that the app's own table has are opened. */
export function allowRoutes(names: readonly string[]): void {
  names.forEach((name) => openable.add(name));
}

const isOpenable = (name: string): name is OpenableRoute => openable.has(name);

const ownEntry = (list: Fields, key: string): Fields | undefined => {
  const entry = Object.prototype.hasOwnProperty.call(list, key) ? list[key] : undefined;
  return isFields(entry) ? entry : undefined;
};

/** Finds a request's target in the mapping that the service publishes; nothing when it names none that can be opened. */
export function findRoute(list: Fields, { url_mobile: action = '', url = '' }: RouteRequest): RouteTarget | undefined {
  const [first = '', ...values] = url.split('/');
  const entry = ownEntry(list, first) ?? ownEntry(list, action);
  const screen = readText(entry?.screen);
  // The copy of the profile that hides the tab bar.
  const to = screen === 'ProfileScreen' ? 'ProfileScreenNoTab' : screen;
  if (!isOpenable(to)) return undefined;

  const names = readList(entry?.payloadKey, (name) => readText(name));
  const payload: Record<string, string | number | undefined> = Object.fromEntries(
    names.map((name, position) => [name, values[position]]),
  );
  // The learning hub opens on its podcasts, or on its videos.
  if (to === 'VelumoLearnScreen') payload.tabToShow = first === 'velumo_video' ? 1 : 0;
  // Which parameters a route gets is the mapping's word: the screens read theirs with defaults.
  return { to, payload: payload as RouteParams[OpenableRoute] };
}

/** Turns an action key and a path into the route to open, a page to open directly, or nothing. */
export async function getNotifMappingAction(request: RouteRequest): Promise<RouteTarget | DirectTarget | undefined> {
  if (request.url_mobile === 'external_link') return { direct: () => NavigateToInternalBrowser({ url: request.url }) };
  return findRoute(readFields(await getNotifMappingList()), request);
}
