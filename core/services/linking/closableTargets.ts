import { hasUnsavedInput } from '../changes/unsavedInput';
import type { RouteName } from '../routeParams';

interface OpenScreen {
  key?: string;
  name: string;
}

/**
 * The screens that the app may close by itself if a notification or a link has opened them. They contain no forms. If the
 * member is writing a comment there, `markUnsavedInput` keeps them open.
 */
const CLOSABLE: readonly string[] = [
  'AdRequests',
  'AdsDetailScreenNoTab',
  'ChatScreen',
  'CollaborationPreview',
  'FeedDetailScreen',
  'NotificationScreen',
  'PaymentHistory',
  'ProfileScreenNoTab',
  'SessionDetail',
  'SubmissionPreview',
  'VoucherListScreen',
] satisfies RouteName[];

/** The keys of the screens that a notification or a link has opened. */
const targetKeys = new Set<string | undefined>();

const isClosable = ({ key, name }: OpenScreen): boolean =>
  targetKeys.has(key) && CLOSABLE.includes(name) && !hasUnsavedInput(key);

/** Call this with the key of the screen that a notification or a link has opened. */
export const addTarget = (key: string | undefined): void => void targetKeys.add(key);

/**
 * Call this after a screen has replaced another one. If a notification or a link had opened the old screen, the app may also
 * close the new one by itself.
 */
export function passOnTarget(oldKey: string, newKey: string | undefined): void {
  if (targetKeys.has(oldKey)) targetKeys.add(newKey);
}

/**
 * Returns the number of chats that are open on top of the chat list. Returns `undefined` if the list isn't open, or if another
 * kind of screen covers it.
 */
export function countChatsAboveList(screens: readonly OpenScreen[]): number | undefined {
  const above = screens.slice(screens.findLastIndex(({ name }) => name === 'ChatScreen') + 1);
  return above.length < screens.length && above.every(({ name }) => name === 'ChatRoomScreen') ? above.length : undefined;
}

/**
 * Returns the screens without those that earlier notifications and links have opened. Keeps the last two: the screen that a
 * notification or a link has just opened, and the one to which "Back" leads.
 *
 * Screens that the member has opened without a notification or link stay open, and so do the screens below them. There is one
 * exception: if the last screen is the chat list, chats that the member has opened from an earlier chat list are closed together
 * with that list.
 */
export function withoutEarlierTargets<S extends OpenScreen>(screens: S[]): S[] {
  const [previous, latest] = screens.slice(-2);
  if (!previous || !latest || !targetKeys.has(previous.key)) return screens;
  const below = screens.slice(0, -2);
  const chats = latest.name === 'ChatScreen' ? (countChatsAboveList(below) ?? 0) : 0;
  const end = below.length - chats;
  const start = below.slice(0, end).findLastIndex((screen) => !isClosable(screen)) + 1;
  return start === end ? screens : [...below.slice(0, start), previous, latest];
}
