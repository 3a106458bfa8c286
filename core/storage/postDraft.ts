import { keyValue } from '@/core/platform/keyValue';
import { listOf, readId, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { KEY_POST_DRAFT } from './keys';

/** An unfinished post as it's stored on the device. Its photos aren't stored, because they are too large. */
interface SavedPostDraft {
  readonly description: string;
  readonly role: 'Community' | 'Circle';
  readonly selectedIds: readonly Id[];
}

const readPostDraft = recordOf<SavedPostDraft>({
  description: readText,
  role: (value) => (value === 'Circle' ? 'Circle' : 'Community'),
  selectedIds: listOf(readId),
});

// These functions ignore errors, because the member can still write and publish the post.

export async function savePostDraft({ description, role, selectedIds }: SavedPostDraft): Promise<void> {
  await keyValue.set(KEY_POST_DRAFT, JSON.stringify({ description, role, selectedIds })).catch(() => undefined);
}

export async function removePostDraft(): Promise<void> {
  await keyValue.remove([KEY_POST_DRAFT]).catch(() => undefined);
}

/** Resolves with the stored draft, and deletes it. If no draft is stored, its `description` is ''. */
export async function takePostDraft(): Promise<SavedPostDraft> {
  const stored = await keyValue.get(KEY_POST_DRAFT).catch(() => null);
  await removePostDraft();
  return readPostDraft(stored);
}
