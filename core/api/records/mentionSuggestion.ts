import type { Mention } from '@/core/util/mentions';
import { readFields, readId, readText } from '@/core/util/read';

/** A member who is suggested while a mention is being typed. */
export interface MentionSuggestion extends Mention {
  avatar: string;
}

export function readMentionSuggestion(value: unknown): MentionSuggestion {
  const { id, name, avatar } = readFields(value);
  return { id: readId(id), name: readText(name), avatar: readText(avatar) };
}
