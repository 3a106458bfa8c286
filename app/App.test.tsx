import { render, screen } from '@testing-library/react-native';

import { App } from './App';

// What listens to the phone has nothing to listen to here.
jest.mock('./initializeApp', () => ({ initializeApp: () => undefined }));
jest.mock('./RootNavigator', () => ({
  RootNavigator: () => {
    throw new Error('A screen that fails while drawing');
  },
}));

test('a failure while drawing ends on an apology with a way to start again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  render(<App skipLoadingScreen />);
  expect(await screen.findByText('Sorry')).toBeTruthy();
  expect(screen.getByText('Reload')).toBeTruthy();
});
