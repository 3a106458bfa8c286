import { ask } from '@/core/api/ask';
import { getSettingDetail } from '@/core/api/endpoints/settings';
import { isAccepted, mapResult, NO_ANSWER } from '@/core/api/envelope';
import type { Answer } from '@/core/api/envelope';
import { readPremiumPackages } from '@/core/api/records/settingValues';

type Name = Parameters<typeof getSettingDetail>[0];

/** A setting that sells something. One that can't be read, or offers nothing, counts as none: another try may help. */
export async function askSetting<R>(name: Name, read: (value: unknown) => R, isEmpty: (setting: R) => boolean): Promise<Answer<R>> {
  const setting = mapResult(await ask(getSettingDetail, name), ({ value }) => read(value));
  return isAccepted(setting) && isEmpty(setting.result) ? NO_ANSWER : setting;
}

export const askPackages = () =>
  askSetting({ setting_name: 'premium_member', key_name: 'package' }, readPremiumPackages, ({ length }) => length === 0);
