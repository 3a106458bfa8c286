import { get } from '../endpoint';
import { readNotifMapping } from '../records/notifMapping';
import type { NotifMappingList } from '../records/notifMapping';
import { readSetting } from '../records/setting';
import type { Setting } from '../records/setting';

import type { UserParams } from './parameters';

interface SettingName {
  setting_name: string;
  key_name: string;
  package?: string;
}
export const getSettingDetail = get<SettingName, Setting>('/v1/settings/detail', readSetting);
export const getSearchSuggestion = get<SettingName, Setting>('v1/settings/detail', readSetting);
export const getCurrentSDKVersion = get<object, Setting>('/v1/settings/detail', readSetting, {
  query: { setting_name: 'sdk', key_name: 'min' },
  withoutParameters: true,
});
/**
 * Loads the route mapping, which defines the screen that a notification or a link opens. The result is the mapping itself,
 * and not an object with a field `value` as for other settings.
 */
export const getNotificationMapping = get<object, NotifMappingList>('v1/settings/detail', readNotifMapping, {
  query: { setting_name: 'notification', key_name: 'mapping_screen', show: 'value' },
  withoutParameters: true,
});
export const getBannerPopup = get<UserParams, Setting>('v1/settings/detail', readSetting, {
  defaults: { setting_name: 'banner', key_name: 'pop_up' },
});
