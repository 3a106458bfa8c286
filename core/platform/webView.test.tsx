import { act, render } from '@testing-library/react-native';

import { WebView } from './webView';

interface Page {
  onShouldStartLoadWithRequest: (request: { url: string; isTopFrame?: boolean }) => boolean;
}

let mockPage: Page;
const mockRun = jest.fn<void, [string]>();
jest.mock('react-native-webview', () => {
  const { Component } = jest.requireActual<typeof import('react')>('react');
  return {
    WebView: class extends Component<Page> {
      injectJavaScript = mockRun;
      render() {
        mockPage = this.props;
        return null;
      }
    },
  };
});

beforeEach(async () => {
  mockRun.mockClear();
  render(<WebView url="https://a.id" />);
  await act(async () => undefined);
});

const go = (url: string, isTopFrame?: boolean) => mockPage.onShouldStartLoadWithRequest({ url, isTopFrame });

test('a link by http goes on by https inside the app, where the phone refuses the other', () => {
  expect(go('http://a.id/x?q="')).toBe(false);
  expect(mockRun).toHaveBeenCalledWith('location.assign("https://a.id/x?q=\\""); true');
  expect(go('https://a.id/x')).toBe(true);
  expect(go('http://192.168.1.5:4000/x')).toBe(true);
  expect(go('http://ads.id/frame', false)).toBe(true);
  expect(go('gojek://pay')).toBe(false);
  expect(mockRun).toHaveBeenCalledTimes(1);
});

test('a site without https, which sends back to http, is given up', () => {
  let hops = 0;
  while (!go('http://old.id/') && hops < 100) hops += 1;
  expect(hops).toBe(5);
});
