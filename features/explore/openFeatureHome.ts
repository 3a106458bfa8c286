import { sendRequest } from '@/core/api/sendRequest';
import { postLogActivity } from '@/core/api/endpoints/logs';
import type { Id } from '@/core/util/read';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import type { SectionConfig } from './adsConfig';

/** Opens a feature, for guests too, and tells the service which one is visited. */
export function openFeatureHome({ openHome, logValue }: SectionConfig, navigateTo: NavigateTo, idUser: Id): void {
  openHome(navigateTo);
  void sendRequest(postLogActivity, { id_user: idUser, value: logValue });
}
