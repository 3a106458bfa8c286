import type { ChatComment } from '@/core/api/records/chatRecords';
import type { ChatClient } from '@/core/services/chat/chat';
import { isUnconfirmed } from '@/core/services/chat/chatComments';
import { CHAT_EVENT } from '@/core/services/chat/chatConfig';
import { coalesceCalls } from '@/core/util/coalesceCalls';

import type { Conversation } from './conversation';
import { findDeletedIds, newestLoadedId, oldestId } from './messageList';

/** Number of messages that the chat service returns by default. */
const PAGE_SIZE = 20;
/**
 * The maximum number of pages that are loaded to get all new messages. If even more are missing, the latest page replaces the
 * list.
 */
const MAX_NEWER_PAGES = 3;

const isGroupEvent = ({ payload }: ChatComment): boolean => Object.values<string | undefined>(CHAT_EVENT).includes(payload?.type);

/** Loads the messages of a conversation, without gaps between them. */
export class MessageLoader {
  /** True after a failed request. The service may then have messages that the list doesn't contain. */
  _mayMissMessages = false;
  /** The id of the oldest message in the room. `undefined` until `loadOlder` has reached it. */
  _firstId?: number;

  constructor(readonly _conversation: Conversation) {}

  /** Loads the current state of the room, and the messages that have arrived since the last load. */
  refresh = coalesceCalls(async (): Promise<void> => {
    const conversation = this._conversation;
    if (conversation.state.firstLoad === 'failed') conversation.update({ firstLoad: 'running' });
    await conversation.whenCacheRead;
    const before = conversation.state.comments;
    try {
      const client = await conversation.getClient();
      const { comments: latest = [], ...room } = await client.getRoom(conversation.state.room.id);
      conversation.update({ room });
      const deletedIds = findDeletedIds(before, latest, room);
      conversation.remove(({ id }) => id !== undefined && deletedIds.includes(id));
      // `latest` contains a fixed number of messages. So if some were deleted, it also contains messages that are older than the
      // list. Add them. Otherwise, the list might have fewer than `PAGE_SIZE` messages, and `loadOlder` would treat it as
      // complete.
      conversation.add(latest.filter(({ id = 0 }) => id < oldestId(before)));
      const { comments, firstLoad } = conversation.state;
      if (firstLoad !== 'done' || newestLoadedId(comments) !== room.last_comment_id) await this.loadNewer();
    } catch {
      this._handleFailure();
    }
  });

  _handleFailure(): void {
    this._mayMissMessages = true;
    if (this._conversation.state.firstLoad !== 'done') this._conversation.update({ firstLoad: 'failed' });
  }

  /**
   * Loads all messages that are newer than the loaded ones. If none are loaded yet, or if too many are missing, replaces the list
   * with the latest messages. Resolves with false if this fails.
   */
  loadNewer = coalesceCalls(async (): Promise<boolean> => {
    const conversation = this._conversation;
    await conversation.whenCacheRead;
    try {
      const client = await conversation.getClient();
      if (!(await this._appendNewer(client))) await this._replaceWithLatest(client);
      this._mayMissMessages = false;
      if (conversation.state.firstLoad !== 'done') conversation.update({ firstLoad: 'done' });
      return true;
    } catch {
      this._handleFailure();
      return false;
    }
  });

  /** Call this if the response to a sent message was lost. The service may have stored the message. */
  reportLostResponse(): void {
    this._mayMissMessages = true;
  }

  /** Loads the latest messages if an earlier request has failed. */
  loadMissed = (): void => {
    if (this._mayMissMessages) void this.loadNewer();
  };

  /**
   * Adds the messages that are newer than the loaded ones. Resolves with false if none are loaded yet, or if too many are
   * missing.
   */
  async _appendNewer(client: ChatClient): Promise<boolean> {
    const conversation = this._conversation;
    for (let pages = 0; pages < MAX_NEWER_PAGES; pages += 1) {
      const from = newestLoadedId(conversation.state.comments);
      if (!from) return false;
      const page = await client.loadComments(conversation.state.room.id, { last_comment_id: from, after: true });
      conversation.add(page);
      // After a group event, load the room again, because its members, name or picture may have changed.
      if (page.some(isGroupEvent)) void this.refresh();
      if (page.length < PAGE_SIZE || newestLoadedId(conversation.state.comments) === from) return true;
    }
    return false;
  }

  /** Replaces all loaded messages with the latest ones. `loadOlder` loads the older messages again, without gaps. */
  async _replaceWithLatest(client: ChatClient): Promise<void> {
    const conversation = this._conversation;
    const { comments } = conversation.state;
    // If the member has sent messages before the first load, load at least as many messages as the list shows. Otherwise, some of
    // them would disappear.
    const minCount = newestLoadedId(comments) ? 0 : comments.filter((one) => !isUnconfirmed(one)).length;
    const latest: ChatComment[] = [];
    let page: readonly ChatComment[];
    do {
      page = await this._loadPage(client, latest.at(-1)?.id);
      latest.push(...page);
    } while (page.length === PAGE_SIZE && latest.length < minCount);
    conversation.add(latest);
    conversation.remove(({ id }) => id !== undefined && id < oldestId(latest));
  }

  /** Loads the page of messages before the one with the id `before`, or the latest page. */
  _loadPage = (client: ChatClient, before?: number): Promise<readonly ChatComment[]> =>
    client.loadComments(
      this._conversation.state.room.id,
      before ? { last_comment_id: before, after: false, limit: PAGE_SIZE } : undefined,
    );

  loadOlder = async (): Promise<void> => {
    const conversation = this._conversation;
    const { comments, isLoadingMore } = conversation.state;
    const oldest = oldestId(comments);
    // If the list has fewer than `PAGE_SIZE` messages, there are no older ones, unless the member has deleted some messages.
    const isComplete = oldest === this._firstId || (comments.length < PAGE_SIZE && !conversation.deletedIds.size);
    if (isLoadingMore || !oldest || isComplete) return;
    conversation.update({ isLoadingMore: true, hasNextPageFailed: false });
    try {
      const page = await this._loadPage(await conversation.getClient(), oldest);
      // If `loadNewer` has replaced all messages in the meantime, there would be a gap between them and this page. So ignore the
      // page, and load again.
      const isReplaced = oldestId(conversation.state.comments) !== oldest;
      if (!isReplaced) conversation.add(page);
      if (!page.length) this._firstId = oldest;
      conversation.update({ isLoadingMore: false });
      if (isReplaced) await this.loadOlder();
    } catch {
      conversation.update({ isLoadingMore: false, hasNextPageFailed: true });
    }
  };
}
