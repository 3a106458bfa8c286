import { act, render, screen } from '@testing-library/react-native';
import { Animated, Text } from 'react-native';

import { Modal as TriggeredSheet, withTrigger } from './Modal';
import { Sheet } from './Sheet';

jest.useFakeTimers();
afterEach(() => jest.restoreAllMocks());

test('a sheet that opens again at the end of its closing animation is shown', () => {
  let endAnimation = () => {};
  jest.spyOn(Animated, 'timing').mockImplementation(() => ({
    start: (done) => {
      endAnimation = () => done?.({ finished: true });
    },
    stop: () => undefined,
    reset: () => undefined,
  }));
  const onShown = jest.fn();
  const sheet = (isVisible: boolean) => (
    <Sheet isVisible={isVisible} onShown={onShown}>
      <Text>Isi</Text>
    </Sheet>
  );
  render(sheet(true));
  const panel = screen.UNSAFE_getByProps({ tabIndex: -1 });
  act(() => void panel.props.onLayout({ nativeEvent: { layout: { y: 300, height: 340 } } }));
  act(() => endAnimation());
  expect(onShown).toHaveBeenCalledTimes(1);

  screen.rerender(sheet(false));
  act(() => {
    endAnimation();
    screen.rerender(sheet(true));
  });
  act(() => endAnimation());
  expect(onShown).toHaveBeenCalledTimes(2);
});

test('on iPhones, a sheet waits until another one has closed, but a sheet inside it opens at once', () => {
  const sheet = (front: 'question' | 'thanks') => (
    <>
      <Sheet isVisible={front === 'question'}>
        <Text>Kirim?</Text>
      </Sheet>
      <Sheet isVisible={front === 'thanks'}>
        <Text>Terima kasih</Text>
        <Sheet isVisible>
          <Text>Beri nilai</Text>
        </Sheet>
      </Sheet>
    </>
  );
  render(sheet('question'));
  expect(screen.getByText('Kirim?')).toBeTruthy();

  screen.rerender(sheet('thanks'));
  expect(screen.queryByText('Terima kasih')).toBeNull();
  act(() => jest.runAllTimers());
  expect(screen.queryByText('Kirim?')).toBeNull();
  act(() => jest.runAllTimers());
  expect(screen.getByText('Terima kasih')).toBeTruthy();
  expect(screen.getByText('Beri nilai')).toBeTruthy();
});

test('opening an open sheet or closing a closed one has no effect', () => {
  let open = () => {};
  let close = () => {};
  render(
    <TriggeredSheet
      renderModalContent={({ toggleModal }) => {
        close = toggleModal;
        return <Text>Isi</Text>;
      }}
    >
      {withTrigger((toggleModal) => {
        open = toggleModal;
        return null;
      })}
    </TriggeredSheet>,
  );
  act(open);
  act(open);
  act(() => jest.runAllTimers());
  expect(screen.getByText('Isi')).toBeTruthy();
  act(close);
  act(close);
  act(() => jest.runAllTimers());
  expect(screen.queryByText('Isi')).toBeNull();
});
