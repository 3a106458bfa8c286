import { sendRequest } from '@/core/api/sendRequest';
import { getSettingDetail } from '@/core/api/endpoints/settings';
import { isAccepted, mapResult, NO_RESPONSE } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { readPremiumPackages } from '@/core/api/records/settingValues';

type Name = Parameters<typeof getSettingDetail>[0];

/** A setting that sells something. One that can't be read, or offers nothing, counts as none: another try may help. */
export async function fetchSetting<R>(name: Name, read: (value: unknown) => R, isEmpty: (setting: R) => boolean): Promise<ApiResult<R>> {
  const setting = mapResult(await sendRequest(getSettingDetail, name), ({ value }) => read(value));
  return isAccepted(setting) && isEmpty(setting.result) ? NO_RESPONSE : setting;
}

export const fetchPackages = () =>
  fetchSetting({ setting_name: 'premium_member', key_name: 'package' }, readPremiumPackages, ({ length }) => length === 0);
