import type { AdRecord } from '@/core/api/records/adRecord';
import { createSilentChannel, removeNotification, setNotificationButtons, showNotification } from '@/core/platform/push';
import type { NotificationButton } from '@/core/platform/push';
import { isIos } from '@/core/util/system';

const CHANNEL = 'velumoplay';
const ID = 'velumoplay';

/**
 * The buttons of the podcast notification. Each category contains the buttons for one state of the player.
 *
 * Phones distinguish buttons only by their identifiers. So each identifier ends with the number of its category, to be
 * unique. `VelucastDetail` checks how the identifier begins, for example with "vcPause".
 */
const notificationCategories = {
  /** The buttons while the first episode is playing. */
  vcCategory1: [
    { identifier: 'vcPause1', buttonTitle: 'Pause' },
    { identifier: 'vcNext1', buttonTitle: 'Next' },
  ],
  /** The buttons while any other episode is playing. */
  vcCategory2: [
    { identifier: 'vcPrev2', buttonTitle: 'Prev' },
    { identifier: 'vcPause2', buttonTitle: 'Pause' },
    { identifier: 'vcNext2', buttonTitle: 'Next' },
  ],
  /** The button while playback is paused. */
  vcCategory3: [{ identifier: 'vcPlay3', buttonTitle: 'Play' }],
} satisfies Record<string, readonly NotificationButton[]>;

export type PlayerNotificationCategory = keyof typeof notificationCategories;

let preparation: Promise<unknown> | undefined;

const prepare = () =>
  Promise.all([
    createSilentChannel(CHANNEL, 'Velumo Podcast'),
    ...Object.entries(notificationCategories).map(([category, buttons]) => setNotificationButtons(category, buttons)),
  ]);

/** Increases with every call of the two functions below. Only the latest call may change the notification. */
let requestId = 0;

/** Shows a notification with the current episode and its buttons. Does nothing on iOS. */
export async function localNotification(
  album: AdRecord,
  episodeIndex: number,
  category: PlayerNotificationCategory,
): Promise<void> {
  if (isIos) return;
  requestId += 1;
  const ownRequestId = requestId;
  preparation ??= prepare();
  try {
    await preparation;
  } catch (error) {
    preparation = undefined;
    throw error;
  }
  if (ownRequestId !== requestId) return;
  await showNotification({
    id: ID,
    title: 'Velumo Play',
    body: album.additional_data.episodeList?.[episodeIndex]?.title ?? '',
    picture: album.image,
    data: { ...album },
    category,
    channel: CHANNEL,
  });
}

export async function removeLocalNotification(): Promise<void> {
  requestId += 1;
  await removeNotification(ID);
}
