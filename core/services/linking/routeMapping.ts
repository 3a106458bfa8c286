import { getNotificationMapping } from '@/core/api/endpoints/settings';
import { isAccepted } from '@/core/api/envelope';
import type { NotifMappingEntry, NotifMappingList } from '@/core/api/records/notifMapping';
import { sendRequest } from '@/core/api/sendRequest';
import { getNotifMappingList, setNotifMappingList } from '@/core/storage/localStorage';

import { NavigateToInternalBrowser } from '../opening/internalBrowser';
import { FIRST_STEPS } from '../routes/firstSteps';
import type { LinkValue } from '../routes/linkParameters';
import { openableRoutes } from '../routes/openableRoutes';

/** The target of a notification, link, banner or mission. */
export interface RouteRequest {
  /**
   * The action key, such as "new_message". It selects the screen if the mapping doesn't contain the path in `url`. The key
   * "external_link" means that `url` is a web page.
   */
  url_mobile?: string;
  /** The path of a route, such as "profile/812", or the URL of a web page. */
  url?: string;
}

export type OpenableRoute = keyof typeof openableRoutes;

export interface RouteTarget {
  to: OpenableRoute;
  payload: Readonly<Record<string, LinkValue>>;
}

export interface DirectTarget {
  to?: undefined;
  /** Opens the web page in the app's browser. */
  direct: (...ignored: unknown[]) => void;
}

const hasOwn = (record: object, key: string): boolean => Object.prototype.hasOwnProperty.call(record, key);

const isOpenable = (name: string): name is OpenableRoute => hasOwn(openableRoutes, name);

const ownEntry = (list: NotifMappingList, key: string): NotifMappingEntry | undefined =>
  hasOwn(list, key) ? list[key] : undefined;

type NamedText = readonly [name: string, text: string | undefined];
type Readers = Readonly<Record<string, ((text: string) => LinkValue | undefined) | undefined>>;

/**
 * Creates the target for a screen whose name comes from outside the app, for example from a link. Keeps only the parameters
 * that a link may set, and converts their text to the right type. Returns `undefined` if links may not open this screen, or
 * if it doesn't exist.
 */
export function readTarget(screen: string, texts: readonly NamedText[] = []): RouteTarget | undefined {
  if (!isOpenable(screen)) return undefined;
  const firstStep = FIRST_STEPS[screen];
  if (firstStep) return { to: firstStep, payload: {} };
  const readers: Readers = openableRoutes[screen];
  const payload: Record<string, LinkValue> = {};
  for (const [name, text] of texts) {
    const value = text && hasOwn(readers, name) ? readers[name]?.(text) : undefined;
    if (value !== undefined) payload[name] = value;
  }
  return { to: screen, payload };
}

/**
 * Finds the screen that a notification, link, banner or mission opens. The service provides the mapping from paths to
 * screens. Returns `undefined` if the mapping contains no such screen.
 */
export function findRoute(list: NotifMappingList, { url_mobile: action = '', url = '' }: RouteRequest): RouteTarget | undefined {
  const [first = '', ...values] = url.split('/');
  const entry = ownEntry(list, first) ?? ownEntry(list, action);
  if (!entry) return undefined;
  const { screen, payloadKey } = entry;
  const texts: NamedText[] = payloadKey.map((name, position) => [name, values[position]]);
  // The learning screen has two tabs: 0 for podcasts and 1 for videos.
  if (screen === 'VelumoLearnScreen') texts.push(['tabToShow', first === 'velumo_video' ? '1' : '0']);
  // Show profiles without the tab bar. `ProfileScreenNoTab` is the same screen as `ProfileScreen`, apart from this bar.
  return readTarget(screen === 'ProfileScreen' ? 'ProfileScreenNoTab' : screen, texts);
}

/** Loads the latest route mapping. Never rejects. If it can't be loaded or stored, the app continues to use the cached one. */
export async function loadRouteMapping(): Promise<void> {
  const response = await sendRequest(getNotificationMapping, {});
  if (isAccepted(response) && Object.keys(response.result).length)
    await setNotifMappingList(response.result).catch(() => undefined);
}

/**
 * Returns the screen or the web page that a notification, link, banner or mission opens. Returns `undefined` if it opens
 * nothing.
 */
export async function getNotifMappingAction(request: RouteRequest): Promise<RouteTarget | DirectTarget | undefined> {
  if (request.url_mobile === 'external_link') return { direct: () => NavigateToInternalBrowser({ url: request.url }) };
  const target = findRoute(await getNotifMappingList(), request);
  if (target) return target;
  // The cached mapping may be outdated.
  await loadRouteMapping();
  return findRoute(await getNotifMappingList(), request);
}
