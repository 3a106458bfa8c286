import { readFields, readId, readList, readNumber, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

export interface FeedComment {
  id_comment: Id;
  id_user: Id;
  full_name: string;
  profile_picture: string;
  /** HTML; mentions in it are `<mention id=812>Name</mention>`. */
  comment: string;
  created_at: string;
  total_like: number;
  is_liked: boolean;
  /** Replies themselves have none. */
  reply_comment: readonly FeedComment[];
  readonly [more: string]: unknown;
}

export function readFeedComment(value: unknown): FeedComment {
  const fields = readFields(value);
  return {
    ...fields,
    id_comment: readId(fields.id_comment),
    id_user: readId(fields.id_user),
    full_name: readText(fields.full_name),
    profile_picture: readText(fields.profile_picture),
    comment: readText(fields.comment),
    created_at: readText(fields.created_at),
    total_like: readNumber(fields.total_like),
    // The service sends the like itself, in any form, and null where there is none.
    is_liked: fields.is_liked !== null && fields.is_liked !== undefined && fields.is_liked !== false,
    reply_comment: readList(fields.reply_comment, readFeedComment),
  };
}

export const readFeedComments = (value: unknown): readonly FeedComment[] => readList(value, readFeedComment);
