import type { FollowEntry } from '@/core/api/records/followEntry';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';

export type ContactRow = { readonly key: string } & (
  | { readonly type: 'heading'; readonly title: string; readonly isForFriends: boolean }
  | { readonly type: 'person'; readonly user: FollowEntry }
  | { readonly type: 'placeholder' | 'failed' | 'empty' }
);

type People = LoadedRecord<readonly FollowEntry[]>;

/**
 * Returns a heading and a row for each person, or placeholders while the people are being loaded. Without rows there is no
 * heading.
 */
function section(title: string, placeholders: number, isForFriends: boolean, { record, failure }: People): ContactRow[] {
  const rows: ContactRow[] = record
    ? record.map((user) => ({ type: 'person', key: `${title} ${user.id_user}`, user }))
    : Array.from({ length: failure ? 0 : placeholders }, (_, index) => ({ type: 'placeholder', key: `${title} ${index}` }));
  return rows.length ? [{ type: 'heading', key: title, title, isForFriends }, ...rows] : [];
}

export function contactRows(suggestions: People, friends: People): ContactRow[] {
  const rows = [...section('Suggested', 1, false, suggestions), ...section('Daftar teman', 5, true, friends)];
  if (friends.failure) rows.push({ type: 'failed', key: 'failed' });
  else if (friends.record?.length === 0) rows.push({ type: 'empty', key: 'empty' });
  return rows;
}
