import { isFields, listOf, readJsonFields, readText, recordOf } from '@/core/util/read';

/** A screen that notifications, links, banners and missions can open. */
export interface NotifMappingEntry {
  screen: string;
  /**
   * The names of the screen's parameters, in the order in which the target's path contains their values. For the path
   * "profile/812", this is `['idUser']`.
   */
  payloadKey: readonly string[];
}

/**
 * Maps the target of a notification, link, banner or mission to a screen. The key is either the first segment of the target's
 * path, such as "profile" in "profile/812", or the target's action key (`url_mobile`).
 */
export type NotifMappingList = Readonly<Record<string, NotifMappingEntry>>;

const readEntry = recordOf<NotifMappingEntry>({ screen: readText, payloadKey: listOf(readText) });

export const readNotifMapping = (value: unknown): NotifMappingList =>
  Object.fromEntries(
    Object.entries(readJsonFields(value)).flatMap(([key, entry]) => (isFields(entry) ? [[key, readEntry(entry)]] : [])),
  );
