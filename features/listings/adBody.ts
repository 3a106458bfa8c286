import type { AdRecord } from '@/core/api/records/adRecord';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

/** The props of the components that show the content of a listing. Some categories have their own component. */
export interface AdBodyProps {
  ads: AdRecord;
  /** Called when the member presses a link in the listing's texts. */
  onLinkPress: (url: string) => void;
  navigateTo: NavigateTo;
}
