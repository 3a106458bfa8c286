import { isFields, readId, readPresence, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

/** An offer that lies over the explore tab. */
export interface PopupBanner {
  bannerId: Id;
  image: string;
  /** Leads to a screen of the app, or to a page of the web. */
  link: string;
  internal_link: boolean;
}

const readBanner = recordOf<PopupBanner>({ bannerId: readId, image: readText, link: readText, internal_link: readPresence });

/** The banner of the service's setting, which holds one or a list of them; none when it can't be read. */
export function readPopupBanner(setting: unknown): PopupBanner | null {
  const banner: unknown = Array.isArray(setting) ? setting[0] : setting;
  return isFields(banner) ? readBanner(banner) : null;
}
