import { keyValue } from '@/core/platform/keyValue';
import { getRegistrationData } from '@/core/storage/localStorage';
import { windowWidth } from '@/core/util/window';

import { registerDispatcher, setRegistration } from './register';
import { settingDispatcher } from './setting';
import { appStore } from './store';

const { dispatch, getState } = appStore;
const widthOf = (bar: 'progress' | 'httpProgress' | 'httpVisibility') => {
  const value: unknown = JSON.parse(JSON.stringify(getState().register.behaviour[bar]));
  return value;
};

let saves: jest.SpyInstance;

beforeEach(() => {
  jest.useFakeTimers();
  dispatch(registerDispatcher.resetData());
  saves = jest.spyOn(keyValue, 'set');
  saves.mockClear();
});

afterEach(() => jest.useRealTimers());

test('while its screen is in front, a changed registration is saved without the password', async () => {
  dispatch(registerDispatcher.setData({ email: 'ana@velumo.test' }));
  expect(saves).toHaveBeenCalledTimes(0);

  dispatch(registerDispatcher.setFocus(true));
  dispatch(registerDispatcher.setData({ name: 'Ana' }));
  expect(saves).toHaveBeenCalledTimes(2);

  dispatch(registerDispatcher.setData({ password: 'rahasia123' }));
  dispatch(registerDispatcher.setData({ name: 'Ana' }));
  dispatch(settingDispatcher.setNetwork('networkOffline'));
  expect(saves).toHaveBeenCalledTimes(2);

  dispatch(registerDispatcher.setStep(3));
  expect(saves).toHaveBeenCalledTimes(3);
  expect(JSON.stringify(saves.mock.calls)).not.toContain('rahasia123');
  expect(getState().register.data.password).toBe('rahasia123');

  dispatch(registerDispatcher.setFocus(false));
  dispatch(registerDispatcher.setData({ name: 'Ani' }));
  expect(saves).toHaveBeenCalledTimes(3);

  expect(await getRegistrationData()).toMatchObject({
    behaviour: { step: 3, focused: true },
    data: { name: 'Ana', email: 'ana@velumo.test' },
  });
});

test('a saved registration continues at its step, and the progress bar moves there from the start', () => {
  const { behaviour, data } = getState().register;
  dispatch(setRegistration({ behaviour: { ...behaviour, focused: true, step: 4 }, data: { ...data, id_user: '9' } }));
  expect(widthOf('progress')).toBe(0);
  jest.advanceTimersByTime(1000);
  expect(widthOf('progress')).toBeCloseTo((windowWidth / 6) * 3);
});

test('the request bar moves slowly, is filled when the response arrives, and fades out', () => {
  dispatch(registerDispatcher.setFocus(true));
  dispatch(registerDispatcher.setPerformHttp(true));
  jest.advanceTimersByTime(3000);
  expect([widthOf('httpProgress'), widthOf('httpVisibility')]).toEqual([windowWidth - 50, 1]);
  dispatch(registerDispatcher.setPerformHttp(false));
  jest.advanceTimersByTime(450);
  expect([widthOf('httpProgress'), widthOf('httpVisibility')]).toEqual([windowWidth, 1]);
  jest.advanceTimersByTime(2600);
  expect(widthOf('httpVisibility')).toBe(0);
});

test('the request bar is hidden when the member returns after leaving during a request', () => {
  dispatch(registerDispatcher.setFocus(true));
  dispatch(registerDispatcher.setPerformHttp(true));
  dispatch(registerDispatcher.setFocus(false));
  dispatch(registerDispatcher.setPerformHttp(false));
  dispatch(registerDispatcher.setFocus(true));
  expect(widthOf('httpVisibility')).toBe(0);
});
