import AsyncStorage from '@react-native-async-storage/async-storage';

import { readChatComment, readChatRoom } from '@/core/api/records/chatRecords';
import { readCacheFile, writeCacheFile } from '@/core/platform/cacheFiles';

import { KEY_NOTIF_MAPPING, KEY_RECENT_SEARCH, KEY_REGISTRATION_DATA } from './keys';
import {
  clearLocalStorage,
  getChatRoomList,
  getCommentLastId,
  getCommentList,
  getNotifMappingList,
  getRecent,
  getRegistrationData,
  getUserId,
  pushRecent,
  setChatRoomList,
  setCommentList,
  setLocalStorage,
  setRecent,
  setUserId,
} from './localStorage';

const files = new Map<string, string>();
jest.mock('@/core/platform/cacheFiles');
jest.mocked(readCacheFile).mockImplementation(async (name) => files.get(name) ?? null);
jest.mocked(writeCacheFile).mockImplementation(async (name, text) => void files.set(name, text));

beforeEach(() => AsyncStorage.clear());

test.each([
  [['bass', 'drum'], 'Drum', ['drum', 'bass']],
  [['a', 'b', 'c', 'd', 'e'], 'f', ['f', 'a', 'b', 'c', 'd']],
  [[{ id: 1, tags: ['x'] }, 'a', 'a'], { id: 1, tags: ['x'] }, [{ id: 1, tags: ['x'] }, 'a']],
  [[], 'Jazz', ['jazz']],
])('the recent searches %j and the new item %j become %j', async (before, item, after) => {
  await setRecent(KEY_RECENT_SEARCH, before);
  await pushRecent(KEY_RECENT_SEARCH, item);
  expect(await getRecent(KEY_RECENT_SEARCH)).toEqual(after);
});

test.each([[null], ['{"profile"'], ['5'], ['null']])('if the stored text is %s, all values are read as empty', async (text) => {
  const keys = [KEY_NOTIF_MAPPING, KEY_RECENT_SEARCH, KEY_REGISTRATION_DATA];
  if (text !== null) await Promise.all(keys.map((key) => setLocalStorage(key, text)));
  expect(await getNotifMappingList()).toEqual({});
  expect(await getRecent(KEY_RECENT_SEARCH)).toEqual([]);
  expect(await getRegistrationData()).toBeNull();
});

test('a registration that an older app has stored is converted, and its password is removed', async () => {
  const data = { id_user: 851, password: 'rahasia', job_group_name: 'Band', id_city: '' };
  await setLocalStorage(KEY_REGISTRATION_DATA, JSON.stringify({ behaviour: { step: '3' }, data }));
  const saved = await getRegistrationData();
  expect(saved).toMatchObject({
    behaviour: { step: 3, totalStep: 7, performHttp: false },
    data: { id_user: '851', job_group_name: [], id_city: null, interest_name: [] },
  });
  expect(saved?.data).not.toHaveProperty('password');
});

test('a stored registration without a step continues at the verification', async () => {
  await setLocalStorage(KEY_REGISTRATION_DATA, JSON.stringify({ data: { id_user: 851 } }));
  expect(await getRegistrationData()).toMatchObject({ behaviour: { step: 2 }, data: { id_user: '851', interest_name: [] } });
});

test('each member has their own list of chat rooms, which is kept when the storage is cleared', async () => {
  await setUserId('812');
  const room = readChatRoom({ id: 1, name: 'Band', participants: [{ email: 813 }] });
  await setChatRoomList([room]);
  await setUserId('813');
  expect(await getChatRoomList()).toEqual([]);
  await clearLocalStorage();
  expect(await getUserId()).toBeNull();
  await setUserId('812');
  expect(await getChatRoomList()).toEqual([room]);
  files.set('@velumo:chatRoomList812', 'null');
  expect(await getChatRoomList()).toEqual([]);
});

test("the id of a room's newest message is stored for each member, even if the database fails", async () => {
  await setUserId('812');
  await setCommentList('7', [{ message: 'unsent' }, { id: 31 }, { id: 30 }].map(readChatComment));
  await setCommentList('7', []);
  expect(await getCommentLastId('7')).toBe('31');
  expect(await getCommentList('7')).toEqual([]);
  await setUserId('813');
  expect(await getCommentLastId('7')).toBeNull();
});
