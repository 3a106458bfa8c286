import type { AdRecord } from '@/core/api/records/adRecord';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

/** What the body of every category gets. */
export interface AdBodyProps {
  ads: AdRecord;
  /** For the links in its texts. */
  onLinkPress: (url: string) => void;
  navigateTo: NavigateTo;
}
