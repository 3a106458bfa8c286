import type { PopupBanner } from '@/core/api/records/popupBanner';
import { prefetchPicture } from '@/core/platform/assets';
import { KEY_BANNER_POPUP, KEY_LAST_TIME_BANNER_POPUP } from '@/core/storage/keys';
import { getLocalStorage, setLocalStorage } from '@/core/storage/localStorage';
import { readNumber } from '@/core/util/read';

const MAX_PER_DAY = 3;
const HOUR_S = 3600;

const twoDigits = (number: number) => String(number).padStart(2, '0');
const dayOf = (now: Date) => `${twoDigits(now.getDate())}/${twoDigits(now.getMonth() + 1)}/${now.getFullYear()}`;

/**
 * Returns true if the banner may be shown now, and counts this as one view. Each banner is shown at most three times a day,
 * and never within an hour after the last banner.
 */
export async function reserveBannerView({ bannerId, image }: PopupBanner): Promise<boolean> {
  const now = new Date();
  if (image) await prefetchPicture(image);
  const key = `${KEY_BANNER_POPUP}${dayOf(now)}${bannerId}`;
  const times = readNumber(await getLocalStorage(key));
  const seconds = Math.floor(now.getTime() / 1000);
  const last = readNumber(await getLocalStorage(KEY_LAST_TIME_BANNER_POPUP));
  if (times >= MAX_PER_DAY || seconds - last <= HOUR_S) return false;
  await setLocalStorage(key, String(times + 1));
  await setLocalStorage(KEY_LAST_TIME_BANNER_POPUP, String(seconds));
  return true;
}
