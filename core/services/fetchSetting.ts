import { getSettingDetail } from '@/core/api/endpoints/settings';
import { isAccepted, mapResult, NO_RESPONSE } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { readPremiumPackages } from '@/core/api/records/settingValues';
import { sendRequest } from '@/core/api/sendRequest';

type Name = Parameters<typeof getSettingDetail>[0];

/**
 * Loads a setting that is needed for a purchase, such as the list of premium packages. If the setting is empty or can't be
 * read, returns `NO_RESPONSE`, so that the screen offers a retry.
 */
export async function fetchSetting<R>(
  name: Name,
  read: (value: unknown) => R,
  isEmpty: (setting: R) => boolean,
): Promise<ApiResult<R>> {
  const setting = mapResult(await sendRequest(getSettingDetail, name), ({ value }) => read(value));
  return isAccepted(setting) && isEmpty(setting.result) ? NO_RESPONSE : setting;
}

export const fetchPackages = () =>
  fetchSetting({ setting_name: 'premium_member', key_name: 'package' }, readPremiumPackages, ({ length }) => length === 0);
