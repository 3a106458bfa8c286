import { sendRequest } from '@/core/api/sendRequest';
import { getNotificationMapping } from '@/core/api/endpoints/settings';
import { isAccepted } from '@/core/api/envelope';
import type { NotifMappingEntry, NotifMappingList } from '@/core/api/records/notifMapping';
import { getNotifMappingList, setNotifMappingList } from '@/core/storage/localStorage';
import { withTimeout } from '@/core/util/withTimeout';
import { isAndroid } from '@/core/util/system';

import { NavigateToInternalBrowser } from './opening/internalBrowser';
import { FIRST_STEPS, FIRST_STEPS_OF_PURCHASES } from './routes/firstSteps';
import type { LinkValue } from './routes/linkParameters';
import { openableRoutes } from './routes/openableRoutes';

/** What notifications, links, banners and missions name as their target. */
export interface RouteRequest {
  /** The action key; "external_link" means a page of the web. */
  url_mobile?: string;
  /** The route's path, such as "profile/812", or the page's address. */
  url?: string;
}

export type OpenableRoute = keyof typeof openableRoutes;

export interface RouteTarget {
  to: OpenableRoute;
  payload: Readonly<Record<string, LinkValue>>;
  direct?: undefined;
}

interface DirectTarget {
  to?: undefined;
  payload?: undefined;
  /** Opens the page. Whatever a caller hands over changes nothing. */
  direct: (...handedOver: unknown[]) => void;
}

const hasOwn = (record: object, key: string): boolean => Object.prototype.hasOwnProperty.call(record, key);

const isOpenable = (name: string): name is OpenableRoute => hasOwn(openableRoutes, name);

const ownEntry = (list: NotifMappingList, key: string): NotifMappingEntry | undefined =>
  hasOwn(list, key) ? list[key] : undefined;

/** On iOS the steps that sell something tell about the membership in their own place. */
const firstStepOf = (screen: OpenableRoute): OpenableRoute =>
  FIRST_STEPS[screen] ?? (isAndroid ? FIRST_STEPS_OF_PURCHASES[screen] : undefined) ?? screen;

type NamedText = readonly [name: string, text: string | undefined];
type Readers = Readonly<Record<string, ((text: string) => LinkValue | undefined) | undefined>>;

/**
 * A route that was named from outside, with the texts that go with it. Only what its screen takes from there is handed
 * over, each as the type that it has there; nothing when the app has no such route.
 */
export function readTarget(screen: string, texts: readonly NamedText[] = []): RouteTarget | undefined {
  if (!isOpenable(screen)) return undefined;
  const first = firstStepOf(screen);
  if (first !== screen) return { to: first, payload: {} };
  const readers: Readers = openableRoutes[screen];
  const payload: Record<string, LinkValue> = {};
  for (const [name, text] of texts) {
    const value = text && hasOwn(readers, name) ? readers[name]?.(text) : undefined;
    if (value !== undefined) payload[name] = value;
  }
  return { to: screen, payload };
}

/** Finds a request's target in the mapping that the service publishes; nothing when it names none that can be opened. */
export function findRoute(list: NotifMappingList, { url_mobile: action = '', url = '' }: RouteRequest): RouteTarget | undefined {
  const [first = '', ...values] = url.split('/');
  const entry = ownEntry(list, first) ?? ownEntry(list, action);
  if (!entry) return undefined;
  const { screen, payloadKey } = entry;
  const texts: NamedText[] = payloadKey.map((name, position) => [name, values[position]]);
  // The learning hub opens on its podcasts, or on its videos.
  if (screen === 'VelumoLearnScreen') texts.push(['tabToShow', first === 'velumo_video' ? '1' : '0']);
  // The copy of the profile that hides the tab bar.
  return readTarget(screen === 'ProfileScreen' ? 'ProfileScreenNoTab' : screen, texts);
}

/** The newest list isn't there: it couldn't be had, or is still on its way. */
let isMissing = true;

/** Asks for the newest list. While there is none, the last one stays. */
export async function loadRouteMapping(): Promise<void> {
  const response = await sendRequest(getNotificationMapping, {});
  isMissing = !isAccepted(response);
  if (isAccepted(response) && Object.keys(response.result).length) await setNotifMappingList(response.result);
}

/** A tap whose target comes later than this opens nothing: the member has gone on. */
const MAPPING_TIMEOUT_MS = 5000;

/** Turns an action key and a path into the route to open, a page to open directly, or nothing. */
export async function getNotifMappingAction(request: RouteRequest): Promise<RouteTarget | DirectTarget | undefined> {
  if (request.url_mobile === 'external_link') return { direct: () => NavigateToInternalBrowser({ url: request.url }) };
  const target = findRoute(await getNotifMappingList(), request);
  if (target || !isMissing) return target;
  await withTimeout(loadRouteMapping(), MAPPING_TIMEOUT_MS);
  return findRoute(await getNotifMappingList(), request);
}
