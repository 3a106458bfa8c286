import { Alert, AppState } from 'react-native';

import { alert } from './alert';

test('a dialog that is opened while another app is in front is shown when the app is active again', () => {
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
