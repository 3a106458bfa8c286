import { keyValue } from '@/core/platform/keyValue';
import { readText, recordOf } from '@/core/util/read';

import { KEY_POST_DRAFT } from './keys';

/** An unfinished post as it's stored on the device. Its photos aren't stored, because they are too large. */
interface SavedPostDraft {
  readonly description: string;
  readonly role: 'Community' | 'Circle';
}

const readPostDraft = recordOf<SavedPostDraft>({
  description: readText,
  role: (value) => (value === 'Circle' ? 'Circle' : 'Community'),
});

// These functions ignore errors, because the member can still write and publish the post.

export const savePostDraft = ({ description, role }: SavedPostDraft): Promise<void> =>
  keyValue.set(KEY_POST_DRAFT, JSON.stringify({ description, role })).catch(() => undefined);

export const removePostDraft = (): Promise<void> => keyValue.remove([KEY_POST_DRAFT]).catch(() => undefined);

/** Resolves with the stored draft. If no draft is stored, its `description` is ''. */
export const getPostDraft = async (): Promise<SavedPostDraft> =>
  readPostDraft(await keyValue.get(KEY_POST_DRAFT).catch(() => null));
