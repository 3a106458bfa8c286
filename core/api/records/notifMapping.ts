import { isFields, listOf, readFields, readText, recordOf } from '@/core/util/read';

/** The screen that a path or an action key opens. */
export interface NotifMappingEntry {
  screen: string;
  /** The names of its parameters, in the order of the path's further segments. */
  payloadKey: readonly string[];
}

/** By a path's first segment, such as "profile", or by an action key. */
export type NotifMappingList = Readonly<Record<string, NotifMappingEntry>>;

const readEntry = recordOf<NotifMappingEntry>({ screen: readText, payloadKey: listOf(readText) });

export const readNotifMapping = (value: unknown): NotifMappingList =>
  Object.fromEntries(
    Object.entries(readFields(value)).flatMap(([key, entry]) => (isFields(entry) ? [[key, readEntry(entry)]] : [])),
  );
