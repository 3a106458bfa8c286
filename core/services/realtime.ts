import { leaveChannel, subscribeChannel } from '@/core/platform/realtime';
import { readFields } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

export { pusherConstant } from '@/core/platform/realtime';
export type { RealtimeChannel } from '@/core/platform/realtime';

/** The connection that everyone shares. A member's own channel has the member's id as its name. */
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

/** Binds one event of a channel; gives the function that unbinds it. */
export function pusherClientForChannel(name: string, event: string, handler: (data: unknown) => void): () => void {
  const channel = RealtimeClient.subscribe(name);
  channel.bind(event, handler);
  return () => channel.unbind(event, handler);
}

/** Binds what other members do to the member; gives the function that unbinds it. */
export function pusherNotificationListener(name: string, handler: (data: Fields) => void): () => void {
  const take = (data: unknown) => handler(readFields(data));
  const unbind = ACTIVITY_EVENTS.map((event) => pusherClientForChannel(name, event, take));
  return () => unbind.forEach((unsubscribe) => unsubscribe());
}
