import { Alert, AppState } from 'react-native';

import { alert } from './alert';

test('a dialog that comes while another app is in front waits until the phone can show it', () => {
  const shown = jest.spyOn(Alert, 'alert').mockImplementation();
  let change = (_state: string) => {};
  jest.mocked(AppState.addEventListener).mockImplementation((_type, listener) => {
    change = listener as typeof change;
    return { remove: () => (change = () => {}) };
  });
  AppState.currentState = 'background';
  alert('Oops!');
  change('inactive');
  expect(shown).not.toHaveBeenCalled();
  change('active');
  change('active');
  expect(shown).toHaveBeenCalledTimes(1);
});
