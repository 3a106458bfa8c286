import { readChatComment, readChatRoom } from '@/core/api/records/chatRecords';
import type { ChatComment, ChatRoom } from '@/core/api/records/chatRecords';
import { readNotifMapping } from '@/core/api/records/notifMapping';
import type { NotifMappingList } from '@/core/api/records/notifMapping';
import { readCacheFile, removeCacheFile, writeCacheFile } from '@/core/platform/cacheFiles';
import { keyValue } from '@/core/platform/keyValue';
import { isEqualObject } from '@/core/util/isEqualObject';
import { isFields, readJson, readJsonFields, readList } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { clearDb, getRoomById, setRoomByID } from './chatRoomsDb';
import {
  KEY_CHAT_COMMENT_LAST_ID,
  KEY_CHAT_ROOM_LIST,
  KEY_COLLAB_LV1,
  KEY_EXPLORE,
  KEY_NOTIF_MAPPING,
  KEY_NOTIFICATION_FLAG,
  KEY_PUSH_TAPS,
  KEY_REGISTRATION_DATA,
  KEY_SHOW_MODAL_ONBOARDING_1000ZIDAROZ,
  KEY_USER_CACHE,
  KEY_USER_ID,
} from './keys';
import { readSavedRegistration } from './savedRegistration';
import type { SavedRegistration } from './savedRegistration';

const MAX_RECENTS = 5;

export const getLocalStorage = (key: string) => keyValue.get(key);
export const setLocalStorage = (key: string, text: string) => keyValue.set(key, text);
export const removeLocalStorage = (keys: readonly string[]) => keyValue.remove(keys);

/** The values under these keys belong to the phone and not to a member, so `clearLocalStorage` keeps them. */
const DEVICE_KEYS = [KEY_NOTIF_MAPPING, KEY_PUSH_TAPS];

/**
 * Deletes the stored data of the current member or guest, and the cached messages. The given keys are kept, and so are the
 * chat room lists in the cache directory.
 */
export async function clearLocalStorage(keysToKeep: readonly string[] = []): Promise<void> {
  // Not awaited: a sign-in must not wait for the database. Messages that are stored after this call aren't deleted, because
  // the database runs its tasks one after another.
  clearDb().catch(() => undefined);
  const keys = (await keyValue.keys()).filter((key) => !keysToKeep.includes(key) && !DEVICE_KEYS.includes(key));
  if (keys.length > 0) await keyValue.remove(keys);
}

export const getUserId = () => keyValue.get(KEY_USER_ID);
export const setUserId = (id: Id) => keyValue.set(KEY_USER_ID, id);

export const getUserCache = () => keyValue.get(KEY_USER_CACHE);
export const setUserCache = (json: string) => keyValue.set(KEY_USER_CACHE, json);

/** Resolves with '1' if there are unseen notifications. If not, resolves with '' or null. */
export const getNotificationFlagCache = () => keyValue.get(KEY_NOTIFICATION_FLAG);
export const setNotificationFlagCache = (flag: boolean) => keyValue.set(KEY_NOTIFICATION_FLAG, flag ? '1' : '');

export const getExploreCache = () => keyValue.get(KEY_EXPLORE);
export const setExploreCache = (value: object) => keyValue.set(KEY_EXPLORE, JSON.stringify(value));

export const getCollabLv1Cache = () => keyValue.get(KEY_COLLAB_LV1);
export const setCollabLv1Cache = (value: object) => keyValue.set(KEY_COLLAB_LV1, JSON.stringify(value));

export const getShowModalOnboarding1000Zidaroz = () => keyValue.get(KEY_SHOW_MODAL_ONBOARDING_1000ZIDAROZ);
export const setShowModalOnboarding1000Zidaroz = (json: string) => keyValue.set(KEY_SHOW_MODAL_ONBOARDING_1000ZIDAROZ, json);

export const setNotifMappingList = (mapping: NotifMappingList) => keyValue.set(KEY_NOTIF_MAPPING, JSON.stringify(mapping));

export async function getNotifMappingList(): Promise<NotifMappingList> {
  return readNotifMapping(await keyValue.get(KEY_NOTIF_MAPPING).catch(() => null));
}

/** Stores an unfinished registration, so that the member can continue it after a restart. The password isn't stored. */
export function setRegistrationData({ behaviour, data }: SavedRegistration): Promise<void> {
  const saved: SavedRegistration = { behaviour, data: { ...data, password: undefined } };
  return keyValue.set(KEY_REGISTRATION_DATA, JSON.stringify(saved));
}

export async function getRegistrationData(): Promise<SavedRegistration | null> {
  const saved = readJsonFields(await keyValue.get(KEY_REGISTRATION_DATA));
  return isFields(saved.data) ? readSavedRegistration(saved) : null;
}

const MAX_STORED_TAPS = 20;

/**
 * Resolves with true if the phone has already reported the same tap on a notification. If the tap is new, stores it and
 * resolves with false. Several taps are stored, because Android may restart the app with an old notification even if the
 * member has tapped others since.
 */
export async function isRepeatedTap(tap: string): Promise<boolean> {
  const taps = ((await keyValue.get(KEY_PUSH_TAPS).catch(() => null)) ?? '').split('\n');
  if (taps.includes(tap)) return true;
  await keyValue.set(KEY_PUSH_TAPS, [tap, ...taps].slice(0, MAX_STORED_TAPS).join('\n')).catch(() => undefined);
  return false;
}

/**
 * Resolves with the list of recent items under this key. If the stored list is invalid, resolves with an empty list, so that
 * new items can still be added.
 */
export async function getRecent(key: string): Promise<unknown[]> {
  const list = readJson(await keyValue.get(key));
  return Array.isArray(list) ? list : [];
}

export async function setRecent(key: string, list: readonly unknown[] = []): Promise<void> {
  await keyValue.set(key, JSON.stringify(list));
}

const isSame = (one: unknown, other: unknown): boolean =>
  isFields(one) && isFields(other) ? isEqualObject(one, other) : one === other;

/**
 * Puts the item at the beginning of the list of recent items. The list keeps the latest five items without duplicates. Texts
 * are stored in lower case, so "Jazz" and "jazz" are duplicates.
 */
export async function pushRecent(key: string, item: unknown): Promise<void> {
  const latest = typeof item === 'string' ? item.toLowerCase() : item;
  const list = [latest, ...(await getRecent(key))];
  const unique = list.filter((entry, index) => list.findIndex((other) => isSame(other, entry)) === index);
  await setRecent(key, unique.slice(0, MAX_RECENTS));
}

const roomListFile = (idUser: Id | null) => `${KEY_CHAT_ROOM_LIST}${idUser ?? ''}`;

/** Returns the chat rooms of the signed-in member, or an empty list if they can't be read. */
export async function getChatRoomList(): Promise<ChatRoom[]> {
  try {
    const json = await readCacheFile(roomListFile(await getUserId()));
    return readList(readJson(json), readChatRoom);
  } catch {
    return [];
  }
}

export async function setChatRoomList(rooms: readonly ChatRoom[]): Promise<void> {
  await writeCacheFile(roomListFile(await getUserId()), JSON.stringify(rooms));
}

export async function removeChatRoomList(): Promise<void> {
  await removeCacheFile(roomListFile(await getUserId()));
}

/** Returns the cached messages of a room, the newest first, or an empty list if they can't be read. */
export async function getCommentList(idRoom: Id): Promise<ChatComment[]> {
  try {
    const row = await getRoomById(idRoom);
    return 'data' in row ? readList(readJson(row.data), readChatComment) : [];
  } catch {
    return [];
  }
}

export async function setCommentList(idRoom: Id, comments: readonly ChatComment[]): Promise<void> {
  // Ignore errors, because a message that isn't cached is loaded again the next time.
  setRoomByID(idRoom, JSON.stringify(comments)).catch(() => undefined);
  // Skip new messages that the service hasn't stored yet, because they have no id.
  const newest = comments.find(({ id }) => id)?.id;
  if (newest) await setCommentLastId(idRoom, newest);
}

const lastIdKey = async (idRoom: Id) => `${KEY_CHAT_COMMENT_LAST_ID}${idRoom}${(await getUserId()) ?? ''}`;

export const getCommentLastId = async (idRoom: Id) => keyValue.get(await lastIdKey(idRoom));

async function setCommentLastId(idRoom: Id, idComment: Id | number): Promise<void> {
  await keyValue.set(await lastIdKey(idRoom), String(idComment));
}
