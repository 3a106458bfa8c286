import { act, render } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { isAndroid } from '@/core/util/system';

import { WebView } from './webView';

const mockRun = jest.fn();
jest.mock('react-native-webview', () => ({
  WebView: ({ ref }: { ref: (page: object) => void }) => {
    ref({ injectJavaScript: mockRun });
    return null;
  },
}));

test('what sounds in a page pauses under another screen, and on Android under another app', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const page = render(<WebView url="https://video.test/1" />);
  await act(() => new Promise((resolve) => setTimeout(resolve, 5)));
  page.rerender(<WebView isHidden url="https://video.test/1" />);
  expect(mockRun).toHaveBeenCalledTimes(1);
  page.rerender(<WebView url="https://video.test/1" />);
  listen.mock.calls.forEach(([, tell]) => tell('background'));
  expect(mockRun).toHaveBeenCalledTimes(isAndroid ? 2 : 1);
});
