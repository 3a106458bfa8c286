import { isFields, readId, readPresence, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

/** A popup on the explore tab that advertises something. */
export interface PopupBanner {
  bannerId: Id;
  image: string;
  /** A path inside the app or a web address, depending on `internal_link`. */
  link: string;
  internal_link: boolean;
}

const readBanner = recordOf<PopupBanner>({ bannerId: readId, image: readText, link: readText, internal_link: readPresence });

/**
 * Reads the banner from the service's setting for popups. If the setting contains a list of banners, the first one is used.
 * Returns `null` if there is no valid banner.
 */
export function readPopupBanner(setting: unknown): PopupBanner | null {
  const banner: unknown = Array.isArray(setting) ? setting[0] : setting;
  return isFields(banner) && Object.keys(banner).length ? readBanner(banner) : null;
}
