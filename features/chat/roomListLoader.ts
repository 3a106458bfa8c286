import { getAccountTypeById } from '@/core/api/endpoints/profile';
import { isAccepted } from '@/core/api/envelope';
import type { ChatRoom } from '@/core/api/records/chatRecords';
import type { MemberAccount } from '@/core/api/records/memberAccount';
import type { SignedInMember } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { initQiscus } from '@/core/services/chat/chat';
import { otherParticipants } from '@/core/services/chat/chatRooms';
import { getChatRoomList } from '@/core/storage/localStorage';
import { messageDispatcher } from '@/core/store/message';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';
import { coalesceCalls } from '@/core/util/coalesceCalls';
import type { Id } from '@/core/util/read';

import { Conversation } from './conversation';
import { CommentCacheUpdater, saveRooms, sortRooms, uploadPictures } from './roomList';

export interface RoomListState {
  /** False while there is nothing to show yet. */
  readonly isReady: boolean;
  readonly hasFailed: boolean;
  /** The accounts of the other members, for the badges in the list. */
  readonly accounts: readonly MemberAccount[];
}

/** The chat service returns this many rooms per page. */
const ROOMS_PER_PAGE = 50;
const MAX_ACCOUNTS = 200;

const listedRooms = (): readonly ChatRoom[] => appStore.getState().message.message;

/** Loads the member's chat rooms into the Redux store. Also deletes a room when the member asks for it. */
export class RoomListLoader {
  state: RoomListState = { isReady: false, hasFailed: false, accounts: [] };
  _cacheUpdater = new CommentCacheUpdater();
  /** The number of pages that are shown. It grows when the member scrolls to the end. */
  _pageCount = 1;
  _isEnd = listedRooms().length < ROOMS_PER_PAGE;
  /** The ids of rooms that the member deleted while the list was being loaded. The response may still contain them. */
  _deletedIds = new Set<Id>();

  constructor(
    readonly _getUser: () => SignedInMember,
    readonly _onChange: (state: RoomListState) => void,
  ) {}

  async start(): Promise<void> {
    if (listedRooms().length) {
      this._update({ isReady: true });
    } else {
      const cached = await getChatRoomList();
      // Another load may have finished in the meantime. Don't replace its rooms with the cached ones.
      if (!listedRooms().length && this._isCurrentMember()) appStore.dispatch(messageDispatcher.setMessage(cached));
    }
    await this.load();
    if (!this._isCurrentMember()) return;
    const user = this._getUser();
    await initQiscus(user)
      .then((client) => uploadPictures(client, listedRooms(), user.id_user))
      .catch(() => undefined);
  }

  /** Call this when the list closes. */
  stop = (): void => this._cacheUpdater.stop();

  /**
   * Returns false after the member has signed out or another member has signed in. In that case, don't store any data of the
   * former member.
   */
  _isCurrentMember = (): boolean => viewerId() === this._getUser().id_user;

  load = coalesceCalls(async (): Promise<void> => {
    if (!this._isCurrentMember()) return;
    this._deletedIds.clear();
    // Hide the error while loading again.
    if (this.state.hasFailed) this._update({ isReady: listedRooms().length > 0, hasFailed: false });
    try {
      const client = await initQiscus(this._getUser());
      const numbers = Array.from({ length: this._pageCount }, (_, index) => index + 1);
      const pages = await Promise.all(numbers.map((page) => client.loadRooms({ page })));
      this._isEnd = (pages.at(-1)?.length ?? 0) < ROOMS_PER_PAGE;
      // A new message may have moved a room to another page in the meantime, so two pages may contain it.
      const loaded = [...new Map(pages.flat().map((room) => [room.id, room])).values()];
      if (!this._isCurrentMember()) return;
      const rooms = sortRooms(loaded.filter(({ id }) => !this._deletedIds.has(id)));
      void saveRooms(rooms);
      this._update({ isReady: true, hasFailed: false });
      void Promise.all(rooms.map((room) => this._cacheUpdater.add(client, room)));
      // Not awaited, because a slow response would delay the next run of `load`, which shows new messages.
      void this._loadAccounts();
    } catch {
      this._update({ isReady: true, hasFailed: true });
    }
  });

  loadMore = (): void => {
    if (this._isEnd) return;
    this._pageCount += 1;
    void this.load();
  };

  /** If this fails, only the badges are missing. */
  _loadAccounts = coalesceCalls(async (): Promise<void> => {
    const ids = listedRooms()
      .filter(({ room_type }) => room_type === 'single')
      .flatMap((room) => otherParticipants(room, this._getUser()).map(({ email }) => email));
    if (!ids.length) return;
    // Limit the number of ids, because all of them are part of the URL, whose length is limited.
    const response = await sendRequest(getAccountTypeById, { id_user: ids.slice(0, MAX_ACCOUNTS) });
    if (isAccepted(response)) this._update({ accounts: response.result });
  });

  updateRoom = (changed: ChatRoom): void => {
    const rooms = listedRooms();
    if (this._isCurrentMember() && rooms.some(({ id }) => id === changed.id))
      void saveRooms(sortRooms(rooms.map((room) => (room.id === changed.id ? changed : room))));
  };

  /** Deletes a conversation, also from the phone. Rejects if the service didn't delete it. */
  async delete({ id, unique_id }: ChatRoom): Promise<void> {
    const client = await initQiscus(this._getUser());
    await client.clearRooms([unique_id]).catch(async (failure: unknown) => {
      // The conversation may have been deleted although the request failed. In that case, the room has no last message, and
      // the error is ignored.
      if ((await client.getRoom(id)).last_comment_id) throw failure;
    });
    if (!this._isCurrentMember()) return;
    this._deletedIds.add(id);
    // Also delete the messages that are stored on the phone. They would reappear when somebody writes a new message.
    void Conversation.clearMessages(id);
    await saveRooms(listedRooms().filter((room) => room.unique_id !== unique_id));
  }

  _update(change: Partial<RoomListState>): void {
    this.state = { ...this.state, ...change };
    this._onChange(this.state);
  }
}
