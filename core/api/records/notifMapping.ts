import { isFields, listOf, readFields, readText, recordOf } from '@/core/util/read';

/** The screen that is opened by a path or an action key. */
export interface NotifMappingEntry {
  screen: string;
  /**
   * The names of the screen's parameters. Their values are the segments of the path after the first one, in the same order.
   */
  payloadKey: readonly string[];
}

/** The key is the first segment of a path, such as "profile" in "profile/812", or an action key. */
export type NotifMappingList = Readonly<Record<string, NotifMappingEntry>>;

const readEntry = recordOf<NotifMappingEntry>({ screen: readText, payloadKey: listOf(readText) });

export const readNotifMapping = (value: unknown): NotifMappingList =>
  Object.fromEntries(
    Object.entries(readFields(value)).flatMap(([key, entry]) => (isFields(entry) ? [[key, readEntry(entry)]] : [])),
  );
