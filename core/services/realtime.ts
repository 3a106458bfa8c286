import { leaveChannel, subscribeChannel } from '@/core/platform/realtime';
import { readFields } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

/** The connection for live events, which the whole app shares. A member's own channel has the member's id as its name. */
export const RealtimeClient = { subscribe: subscribeChannel, leave: leaveChannel };

const ACTIVITY_EVENTS = [
  'followed_by_user',
  'comment_on_status',
  'reply_on_comment',
  'like_on_status',
  'like_on_comment',
  'mentioned_on_post',
] as const;

export type ActivityEvent = (typeof ACTIVITY_EVENTS)[number];

/** Adds a listener for one event of a channel. Returns a function that removes the listener. */
export function pusherClientForChannel(name: string, event: string, handler: (data: unknown) => void): () => void {
  const channel = RealtimeClient.subscribe(name);
  channel.bind(event, handler);
  return () => channel.unbind(event, handler);
}

/**
 * Adds a listener for activities that concern a member, for example when somebody follows the member or likes one of the
 * member's posts. Returns a function that removes the listener.
 */
export function pusherNotificationListener(name: string, handler: (data: Fields) => void): () => void {
  const handleData = (data: unknown) => handler(readFields(data));
  const unbind = ACTIVITY_EVENTS.map((event) => pusherClientForChannel(name, event, handleData));
  return () => unbind.forEach((unsubscribe) => unsubscribe());
}
