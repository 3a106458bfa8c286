import type { ChatComment, ChatCustomPayload } from '@/core/api/records/chatRecords';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { constructNewComment, getUniqueId, isOwn, isUnconfirmed } from '@/core/services/chat/chatComments';
import { coalesceCalls } from '@/core/util/coalesceCalls';

import type { Conversation } from './conversation';
import type { MessageLoader } from './messageLoader';

/** Sends messages in the order in which they were written, and deletes messages. */
export class MessageSender {
  /** The tasks that send a message, by its `unique_id`. They run one after the other. */
  readonly _queue = new Map<string, () => Promise<void>>();

  constructor(
    readonly _conversation: Conversation,
    readonly _loader: MessageLoader,
  ) {}

  /** Shows a message, and sends it after all earlier ones. A photo has no text, and its URL is in `payload`. */
  send = (message: string, payload?: ChatCustomPayload): void => {
    const conversation = this._conversation;
    const unique_id = getUniqueId(conversation.user.id_user);
    conversation.setComments([{ unique_id, ownComment: true, message, payload }, ...conversation.state.comments]);
    void this._enqueue(unique_id, () => this._sendIfUnsent(unique_id));
  };

  /**
   * Sends a failed message again. First loads the newest messages, because the service may already have stored this one. If this
   * load fails, sends nothing.
   */
  retry = async ({ unique_id }: ChatComment): Promise<void> => {
    if (this._queue.has(unique_id)) return;
    await this._enqueue(unique_id, async () => {
      if (await this._loader.loadNewer()) await this._sendIfUnsent(unique_id);
    });
  };

  _enqueue(uniqueId: string, task: () => Promise<void>): Promise<void> {
    this._queue.set(uniqueId, task);
    this._showQueue();
    return this._runQueue();
  }

  _showQueue = (): void => this._conversation.update({ pendingIds: new Set(this._queue.keys()) });

  /** Resolves when the queue is empty. */
  _runQueue = coalesceCalls(async (): Promise<void> => {
    const conversation = this._conversation;
    let hasFailed = false;
    // The loop also reaches tasks that are added while it is running.
    for (const [uniqueId, task] of this._queue) {
      await task();
      this._queue.delete(uniqueId);
      this._showQueue();
      hasFailed ||= !!this._findUnsent(uniqueId);
    }
    // Outside of the chat, nothing shows that a message wasn't sent.
    if (hasFailed && !conversation.isOpen() && !conversation.isDisposed())
      alertMessage('Pesan belum terkirim', `Buka chat dengan ${conversation.state.room.name} untuk mengirimnya lagi.`);
  });

  _findUnsent = (uniqueId: string): ChatComment | undefined =>
    this._conversation.state.comments.find((one) => isUnconfirmed(one) && one.unique_id === uniqueId);

  async _sendIfUnsent(uniqueId: string): Promise<void> {
    const conversation = this._conversation;
    // While the message was waiting, the member may have deleted it, or a load may have shown that the service had already
    // stored it. In both cases, there is nothing to send.
    const unsent = this._findUnsent(uniqueId);
    if (!unsent) return;
    try {
      const client = await conversation.getClient();
      const response = await client.send(conversation.state.room.id, unsent.message, uniqueId, unsent.payload);
      // The response replaces the unsent message, because both have the same `unique_id`.
      conversation.add([{ ...response, ...constructNewComment(response), unique_id: uniqueId }]);
      this._loader.loadMissed();
    } catch {
      // The message stays in the list with a retry button. If only the response was lost, `loadMissed` finds the message.
      this._loader.reportLostResponse();
    }
  }

  /** Deletes a message. Resolves with false if the service didn't delete it. */
  delete = async (comment: ChatComment): Promise<boolean> => {
    if (comment.id) return this._deleteStored(comment.id, comment.unique_id);
    const { user } = this._conversation;
    this._conversation.remove((one) => isUnconfirmed(one) && one.unique_id === comment.unique_id);
    // The request that sends this message may already be running. Wait until it has finished.
    await this._runQueue();
    // If the response to this request was lost, the service may have stored the message. So load the newest messages, to
    // find this one and delete it from the service, too.
    await this._loader.loadNewer();
    const { comments } = this._conversation.state;
    const stored = comments.find((one) => one.unique_id === comment.unique_id && isOwn(one, user.id_user));
    return !stored?.id || this._deleteStored(stored.id, stored.unique_id);
  };

  async _deleteStored(id: number, uniqueId: string): Promise<boolean> {
    const conversation = this._conversation;
    const { room } = conversation.state;
    try {
      const client = await conversation.getClient();
      await client.deleteComments(room.unique_id, [uniqueId]).catch(async (failure: unknown) => {
        // The message may have been deleted although the request failed. So check whether it still exists.
        const [found] = await client.loadComments(room.id, { last_comment_id: id + 1, after: false, limit: 1 });
        if (found?.id === id) throw failure;
      });
      conversation.deletedIds.add(id);
      conversation.remove((one) => one.id === id);
      // If no messages are left, delete the whole conversation, too. But if an earlier load has failed, the service may have
      // messages that aren't shown yet. So load them first.
      const isEmpty = () => !conversation.state.comments.length;
      if (isEmpty() && (await this._loader.loadNewer()) && isEmpty()) await client.clearRooms([room.unique_id]);
      return true;
    } catch {
      return conversation.deletedIds.has(id);
    }
  }
}
