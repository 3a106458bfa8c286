import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { appStore } from '@/core/store/store';

import { InputModal } from './InputModal';

test('a picker whose suggestions could not be loaded offers a retry', async () => {
  const suggestion = jest.fn();
  suggestion.mockRejectedValueOnce(new Error('No response'));
  suggestion.mockResolvedValue({ status: 200, data: { code: 200, result: [{ city_name: 'Bandung' }] } });
  render(
    <Provider store={appStore}>
      <InputModal
        triggerComponent={<Text>Kota</Text>}
        suggestion={suggestion}
        suggestionKey="city_name"
        suggestionPathResult="city_name"
      />
    </Provider>,
  );
  fireEvent.press(screen.getByText('Kota'));
  fireEvent.press(await screen.findByText(/Coba lagi/));
  expect(await screen.findByText('Bandung')).toBeTruthy();
});
