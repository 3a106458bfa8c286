/*
 * Finds the mention tags in a text and notifies each mentioned member, both in the saved list and
 * as a live event.
 */
import type { Id } from '@/core/util/read';

import { boldName, notify } from './notify';
import type { State } from './state';

/** Notifies all members who are mentioned in a text. */
export function notifyMentionedMembers(state: State, text: string, id_sender: Id, url: string): void {
  // A set, so that a member who is mentioned twice gets one notification.
  const ids = new Set([...text.matchAll(/<mention id="?'?(\d+)/g)].map((match) => match[1] ?? ''));
  for (const id_user of ids) {
    notify(
      state,
      { id_user, id_sender, content: `${boldName(state, id_sender)} menyebutmu dalam komentar`, url },
      'mentioned_on_post',
    );
  }
}
