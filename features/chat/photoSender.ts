import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { PickedPhoto } from '@/core/platform/photos';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { confirmRetry } from '@/core/services/alerts/alertWithTwoButton';
import { imageBase64ToUrl } from '@/core/services/imageBase64ToUrl';

import type { Conversation } from './conversation';
import type { MessageSender } from './messageSender';

/** Uploads photos, and then sends each one as a message. */
export class PhotoSender {
  _lastUpload: Promise<void> = Promise.resolve();
  /** For each running call of `pickPhoto`, the photos that other calls have returned since it began. */
  readonly _chosenMeanwhile = new Set<Set<string>>();

  constructor(
    readonly _conversation: Conversation,
    readonly _sender: MessageSender,
  ) {}

  /**
   * Lets the member choose a photo with `pick`. If the photo first has to be loaded from the cloud, the member may choose it
   * again in the meantime. It must only be sent once. So only the first of these calls resolves with the photo, and the
   * others resolve with null.
   */
  pickPhoto = async (pick: () => Promise<PickedPhoto | null>): Promise<PickedPhoto | null> => {
    const chosenMeanwhile = new Set<string>();
    this._chosenMeanwhile.add(chosenMeanwhile);
    const photo = await pick();
    this._chosenMeanwhile.delete(chosenMeanwhile);
    if (!photo || chosenMeanwhile.has(photo.base64)) return null;
    this._chosenMeanwhile.forEach((photos) => photos.add(photo.base64));
    return photo;
  };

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
