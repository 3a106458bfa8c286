import { render } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { appStore } from '@/core/store/store';

import { MessageBar, setClearBlueMessage } from './MessageBar';

jest.useFakeTimers();

test.each([
  ['ends its text', 'Video berhasil diupload', null],
  ['leaves a newer text alone', 'Lagu berhasil diupload', 'Lagu berhasil diupload'],
])('the time of a bar whose screen was closed %s', (_name, later, left) => {
  appStore.dispatch(setClearBlueMessage('Video berhasil diupload'));
  render(
    <Provider store={appStore}>
      <MessageBar />
    </Provider>,
  ).unmount();
  appStore.dispatch(setClearBlueMessage(later));
  jest.advanceTimersByTime(6000);
  expect(appStore.getState().messagebar.messageClearBlue).toBe(left);
});
