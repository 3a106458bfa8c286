import { act, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AccessibilityInfo } from 'react-native';

import { openInSystemBrowser } from '@/core/platform/systemBrowser';
import { recordPress } from '@/ui/kit/screen/lastTouch';

import { BrowserScreen } from './BrowserScreen';

let mockOpenApp: (url: string) => void;
jest.mock('./WebPageView', () => ({
  WebPageView: ({ onOtherApp }: { onOtherApp: (url: string) => void }) => {
    mockOpenApp = onOtherApp;
    return null;
  },
}));
jest.mock('@/ui/kit/screen/Container', () => ({ Container: ({ children }: { children: ReactNode }) => children }));
jest.mock('@/core/platform/systemBrowser', () => ({ openInSystemBrowser: jest.fn(async () => undefined) }));

test('a page can only open one other app for each touch, so that the member can always leave the page', () => {
  jest.useFakeTimers();
  render(<BrowserScreen url="https://a.id" navigateTo={jest.fn()} navigateBack={jest.fn()} />);
  const openRepeatedly = () => [1, 2, 3].forEach(() => mockOpenApp('tel:+62812'));
  openRepeatedly();
  expect(openInSystemBrowser).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1000);
  recordPress();
  openRepeatedly();
  expect(openInSystemBrowser).toHaveBeenCalledTimes(2);
});

test('a member with a screen reader, whose presses in a page are no touches, can open several contacts', async () => {
  jest.mocked(openInSystemBrowser).mockClear();
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  render(<BrowserScreen url="https://a.id" navigateTo={jest.fn()} navigateBack={jest.fn()} />);
  await act(async () => undefined);
  const contacts = ['whatsapp://send?phone=62812', 'tel:+62812'];
  contacts.forEach((url) => mockOpenApp(url));
  expect(jest.mocked(openInSystemBrowser).mock.calls.flat()).toEqual(contacts);
});
