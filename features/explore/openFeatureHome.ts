import { postLogActivity } from '@/core/api/endpoints/logs';
import { sendRequest } from '@/core/api/sendRequest';
import type { Id } from '@/core/util/read';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import type { SectionConfig } from './adsConfig';

/** Opens the start page of a feature and logs the visit. Guests can open it, too. */
export function openFeatureHome({ openHome, logValue }: SectionConfig, navigateTo: NavigateTo, idUser: Id): void {
  openHome(navigateTo);
  void sendRequest(postLogActivity, { id_user: idUser, value: logValue });
}
