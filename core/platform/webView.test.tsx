import { act, render } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { isAndroid } from '@/core/util/system';

import { WebView } from './webView';
import type { WebViewProps } from './webView';

interface Page {
  onLoadStart?: () => void;
  onLoadProgress: (event: { nativeEvent: { progress: number } }) => void;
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

beforeEach(() => mockRun.mockClear());

async function open(props?: Partial<WebViewProps>) {
  const page = render(<WebView url="https://a.id" {...props} />);
  await act(() => new Promise((resolve) => setTimeout(resolve, 5)));
  return page;
}

const go = (url: string, isTopFrame?: boolean) => mockPage.onShouldStartLoadWithRequest({ url, isTopFrame });

test('an http link is opened as https, because phones refuse http inside an app', async () => {
  await open();
  expect(go('http://a.id/x?q="')).toBe(false);
  expect(mockRun).toHaveBeenCalledWith('location.assign("https://a.id/x?q=\\""); true');
  expect(go('https://a.id/x')).toBe(true);
  expect(go('http://192.168.1.5:4000/x')).toBe(true);
  expect(go('http://ads.id/frame', false)).toBe(true);
  expect(go('gojek://pay')).toBe(false);
  expect(mockRun).toHaveBeenCalledTimes(1);
});

test('an "intent:" URL of a web page opens this page, and the link of a wallet is passed on', async () => {
  const onOtherApp = jest.fn();
  await open({ onOtherApp, isPayment: true });
  const fallback = 'S.browser_fallback_url=https%3A%2F%2Fdocs.google.com%2Fforms%2Fd%2Fe%2F1%2Fviewform%3Fusp%3Dsend_form;end;';
  expect(go(`intent://forms.gle/x#Intent;package=com.google.android.gms;scheme=https;${fallback}`)).toBe(false);
  expect(mockRun).toHaveBeenCalledWith('location.assign("https://docs.google.com/forms/d/e/1/viewform?usp=send_form"); true');
  const wallets = [`intent://pay#Intent;scheme=gojek;${fallback}`, 'https://gopay.co.id/app/merchanttransfer?tref=1'];
  expect(wallets.map((url) => go(url))).toEqual([false, false]);
  expect(onOtherApp.mock.calls.flat()).toEqual(wallets);
});

test('only a payment page opens a wallet with a web link', async () => {
  await open({ onOtherApp: jest.fn() });
  expect(go('https://gopay.co.id/app/merchanttransfer?tref=1')).toBe(true);
});

test('a page can neither block the phone with a very long URL, nor open another app while another screen covers it', async () => {
  const onOtherApp = jest.fn();
  const page = await open({ onOtherApp });
  expect(go(`intent:${'#Intent;'.repeat(16_000)}`)).toBe(false);
  page.rerender(<WebView isHidden url="https://a.id" onOtherApp={onOtherApp} />);
  expect(go('tel:+62812')).toBe(false);
  expect(onOtherApp).not.toHaveBeenCalled();
});

test('if a site always redirects from https back to http, the page is loaded as http after a few attempts', async () => {
  await open();
  let hops = 0;
  while (!go('http://old.id/') && hops < 100) hops += 1;
  expect(hops).toBe(5);

  // The member taps the same http link again and again, once a minute. The app must not mistake these taps for redirects, and
  // must open the link as https each time.
  const now = jest.spyOn(Date, 'now');
  for (let tap = 1; tap < 10; tap += 1) {
    now.mockReturnValue(tap * 60_000);
    expect(go('http://b.id/')).toBe(false);
  }
  now.mockRestore();
});

test('each requested page is reported, but a link to another part of the same page is not', async () => {
  const events: string[] = [];
  await open({ onLoadStart: () => events.push('requested'), onLoadProgress: () => events.push('content') });
  const load = () => [0.1, 0.6, 1].forEach((progress) => mockPage.onLoadProgress({ nativeEvent: { progress } }));
  load();
  // For a link to another part of the same page, phones call the library's `onLoadStart`, but don't report any progress.
  mockPage.onLoadStart?.();
  load();
  expect(events).toEqual(['requested', 'content', 'content', 'requested', 'content', 'content']);
});

test('audio in a page pauses when another screen covers it, and on Android when another app is in front', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const page = await open();
  page.rerender(<WebView isHidden url="https://a.id" />);
  expect(mockRun).toHaveBeenCalledTimes(1);
  page.rerender(<WebView url="https://a.id" />);
  listen.mock.calls.forEach(([, listener]) => listener('background'));
  expect(mockRun).toHaveBeenCalledTimes(isAndroid ? 2 : 1);
});
