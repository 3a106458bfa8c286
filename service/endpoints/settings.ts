/*
 * Looks up one setting by its two names and returns it in a common envelope. The screen mapping is
 * the exception: it is returned as it is.
 */
import { ApiError } from '../api';
import type { Handlers } from '../api';
import { notificationMapping } from '../seed/routeMapping';
import { bannerFor, settingValue } from '../seed/settings';

export const settings: Handlers = {
  'GET v1/settings/detail': (request) => {
    const name = `${request.text('setting_name')}/${request.text('key_name')}`;
    if (name === 'notification/mapping_screen') return notificationMapping;
    // Only `undefined` counts as missing, so an empty text is still a valid value. Values that
    // aren't text are sent as JSON text.
    const value = name === 'banner/pop_up' ? bannerFor(request.id('id_user')) : settingValue(name, request.text('package'));
    if (value === undefined) throw new ApiError('Setting not found');
    return {
      id_setting: '1',
      setting_name: request.text('setting_name'),
      key_name: request.text('key_name'),
      value: typeof value === 'string' ? value : JSON.stringify(value),
    };
  },
};
