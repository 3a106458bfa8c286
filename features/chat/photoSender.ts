import { isAccepted, outcomeOf } from '@/core/api/envelope';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { confirmRetry } from '@/core/services/alerts/alertWithTwoButton';
import { imageBase64ToUrl } from '@/core/services/imageBase64ToUrl';

import type { Conversation } from './conversation';
import type { MessageSender } from './messageSender';

/** Uploads photos, and then sends each one as a message. */
export class PhotoSender {
  _lastUpload: Promise<void> = Promise.resolve();

  constructor(
    readonly _conversation: Conversation,
    readonly _sender: MessageSender,
  ) {}

  /**
   * Uploads and sends a photo. If the upload fails, an alert is shown, even on another screen. If there was no response, the
   * alert offers a retry, because the phone doesn't save photos that were taken in the chat.
   *
   * Several photos are uploaded one after the other, so that they arrive in the right order. Also, Android sends at most five
   * requests to a service at the same time, so all others would have to wait.
   */
  sendPhoto = (base64: string): Promise<void> => {
    this._changePendingCount(1);
    this._lastUpload = this._lastUpload.then(async () => {
      await this._uploadAndSend(base64);
      this._changePendingCount(-1);
    });
    return this._lastUpload;
  };

  _changePendingCount(change: 1 | -1): void {
    this._conversation.update({ pendingPhotoCount: this._conversation.state.pendingPhotoCount + change });
  }

  async _uploadAndSend(base64: string): Promise<void> {
    const conversation = this._conversation;
    if (conversation.isDisposed()) return;
    const response = await imageBase64ToUrl(conversation.user.id_user, base64);
    if (isAccepted(response)) this._sender.send('', { type: 'image', content: { url: response.result } });
    else if (!conversation.isDisposed()) {
      const title = 'Foto belum terkirim';
      if (outcomeOf(response) === 'refused') alertMessage(title, response.message);
      else if (await confirmRetry(title, response.message)) await this._uploadAndSend(base64);
    }
  }
}
