import { keyValue } from '@/core/platform/keyValue';
import { getRegistrationData } from '@/core/storage/localStorage';

import { registerDispatcher } from './register';
import { settingDispatcher } from './setting';
import { appStore } from './store';

const { dispatch, getState } = appStore;
let saves: jest.SpyInstance;

beforeEach(() => {
  dispatch(registerDispatcher.resetData());
  saves = jest.spyOn(keyValue, 'set');
  saves.mockClear();
});

test('while its screen is in front, a changed registration is saved without the password', async () => {
  dispatch(registerDispatcher.setData({ email: 'ana@velumo.test' }));
  expect(saves).toHaveBeenCalledTimes(0);

  dispatch(registerDispatcher.setFocus(true));
  dispatch(registerDispatcher.setData({ name: 'Ana' }));
  expect(saves).toHaveBeenCalledTimes(2);

  dispatch(settingDispatcher.setNetwork('networkOffline'));
  expect(saves).toHaveBeenCalledTimes(2);

  dispatch(registerDispatcher.setData({ password: 'rahasia123' }));
  dispatch(registerDispatcher.setStep(3));
  expect(saves).toHaveBeenCalledTimes(4);
  expect(JSON.stringify(saves.mock.calls)).not.toContain('rahasia123');
  expect(getState().register.data.password).toBe('rahasia123');

  dispatch(registerDispatcher.setFocus(false));
  dispatch(registerDispatcher.setData({ name: 'Ani' }));
  expect(saves).toHaveBeenCalledTimes(4);

  expect(await getRegistrationData()).toMatchObject({
    behaviour: { step: 3, focused: true },
    data: { name: 'Ana', email: 'ana@velumo.test' },
  });
});
