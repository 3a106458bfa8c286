import { AppState } from 'react-native';

import { onMemberSwitch } from '@/core/services/switchMember';
import { KEY_UNSENT_CHAT_TEXTS } from '@/core/storage/keys';
import { getLocalStorage, setLocalStorage } from '@/core/storage/localStorage';
import { listOf, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

/**
 * The unsent text of each chat. Without this, the member would lose it when the chat closes, for example after a tap on a
 * notification about another message.
 */
const texts = new Map<Id, string>();
onMemberSwitch(() => texts.clear());

const storeTexts = () => void setLocalStorage(KEY_UNSENT_CHAT_TEXTS, JSON.stringify([...texts])).catch(() => undefined);

// Phones may end the app while it is in the background. So also store the texts when the member leaves the app.
AppState.addEventListener('change', (state) => {
  if (state !== 'active') storeTexts();
});

/** The promise for reading the texts that were stored before the app was ended. `undefined` after they have been read. */
let restoring: Promise<void> | undefined = getLocalStorage(KEY_UNSENT_CHAT_TEXTS)
  .then((stored) => {
    for (const [idRoom = '', text = ''] of listOf(listOf(readText))(stored)) {
      if (!texts.has(idRoom)) texts.set(idRoom, text);
    }
  })
  .catch(() => undefined)
  .finally(() => (restoring = undefined));

/** Calls the handler when the stored texts have been read. Doesn't call it if this has already happened. */
export const onTextsRestored = (handler: () => void): void => void restoring?.then(handler);

export const getUnsentText = (idRoom: Id): string => texts.get(idRoom) ?? '';

/**
 * Call this after each change, not when the screen closes. When the member signs out, the texts are cleared first. A screen that
 * closes after that would save its text again.
 */
export const setUnsentText = (idRoom: Id, text: string): void => void texts.set(idRoom, text);

/** Call this when the text was sent. If it was stored earlier, it must not reappear after a restart. */
export function deleteUnsentText(idRoom: Id): void {
  texts.set(idRoom, '');
  storeTexts();
}
