import { useEffect } from 'react';

import type { AdRecord } from '@/core/api/records/adRecord';
import { createSilentChannel, removeNotification, setNotificationButtons, showNotification } from '@/core/platform/push';
import type { NotificationButton } from '@/core/platform/push';

const CHANNEL = 'velumoplay';
const ID = 'velumoplay';

/**
 * The buttons of the podcast notification. Each category contains the buttons for one state of the player.
 *
 * Phones distinguish buttons only by their identifiers. So each identifier ends with the number of its category, to be
 * unique. `VelucastPlayer` checks how the identifier begins, for example with "vcPause".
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

let preparation: Promise<unknown> | undefined;

const prepare = () =>
  Promise.all([
    createSilentChannel(CHANNEL, 'Velumo Podcast'),
    ...Object.entries(notificationCategories).map(([category, buttons]) => setNotificationButtons(category, buttons)),
  ]);

const ignore = () => undefined;

export const removePlayerNotification = () => void removeNotification(ID).catch(ignore);

interface Props {
  album: AdRecord;
  episodeIndex: number;
  isPlaying: boolean;
}

/** While this component is rendered, the phone shows a notification with the current episode and its buttons. */
export function PlayerNotification({ album, episodeIndex, isPlaying }: Props) {
  const playing = episodeIndex === 0 ? 'vcCategory1' : 'vcCategory2';
  const category = isPlaying ? playing : 'vcCategory3';
  useEffect(() => {
    const show = async () => {
      await (preparation ??= prepare());
      await showNotification({
        id: ID,
        title: 'Velumo Play',
        body: album.additional_data.episodeList?.[episodeIndex]?.title ?? '',
        picture: album.image,
        data: { ...album },
        category,
        channel: CHANNEL,
      });
    };
    show().catch(ignore);
  }, [album, episodeIndex, category]);
  useEffect(() => removePlayerNotification, []);
  return null;
}
