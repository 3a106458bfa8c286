import type { AdRecord } from '@/core/api/records/adRecord';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

/** The props of the component that shows a category's content. */
export interface AdBodyProps {
  ads: AdRecord;
  /** Called when the member presses a link in the listing's texts. */
  onLinkPress: (url: string) => void;
  navigateTo: NavigateTo;
}
