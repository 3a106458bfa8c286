import { render, screen } from '@testing-library/react-native';

import { App } from './App';

// `initializeApp` adds listeners for native events, which this test doesn't need.
jest.mock('./initializeApp', () => ({ initializeApp: () => undefined }));
jest.mock('./RootNavigator', () => ({
  RootNavigator: () => {
    throw new Error('The app fails to render');
  },
}));

test('shows an apology and a reload button if the app fails to render', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  render(<App skipLoadingScreen />);
  expect(await screen.findByText('Sorry')).toBeTruthy();
  expect(screen.getByText('Reload')).toBeTruthy();
});
