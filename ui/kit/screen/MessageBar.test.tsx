import { render } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { appStore } from '@/core/store/store';

import { MessageBar, setClearBlueMessage } from './MessageBar';

jest.useFakeTimers();

test.each([
  ['removes its message', 'Video berhasil diupload', null],
  ['keeps a newer message', 'Lagu berhasil diupload', 'Lagu berhasil diupload'],
])('after the screen was closed, the timer of its message bar %s', (_name, later, left) => {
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
