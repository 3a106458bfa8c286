import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';

import { isIos } from '@/core/util/system';

import { DatePicker } from './datePicker';
import type { DatePickerProps } from './datePicker';

interface Dialog {
  mode: string;
  value: Date;
  minimumDate?: Date;
  onValueChange: (event: object, date: Date) => void;
  onDismiss?: () => void;
}

let mockDialog: Dialog;
let mockOpenings = 0;
const mockUseEffect = useEffect;
jest.mock('@react-native-community/datetimepicker', () => ({
  __esModule: true,
  default: (dialog: Dialog) => {
    mockDialog = dialog;
    const { value, onValueChange, onDismiss } = dialog;
    // Android resets its open dialog whenever one of these values changes. Count each reset as a new opening.
    mockUseEffect(() => {
      mockOpenings += 1;
    }, [value.getTime(), onValueChange, onDismiss]);
    return null;
  },
}));

const START = new Date(2031, 2, 5, 14, 30);

/**
 * Opens the date picker, simulates the member's choice, and returns the date that `onConfirm` gets. The member changes the
 * time to `hour`, or confirms the suggested date if `hour` is undefined.
 */
async function pick(range: Partial<DatePickerProps>, hour?: number): Promise<Date | undefined> {
  const onConfirm = jest.fn<void, [Date]>();
  render(
    <DatePicker
      isVisible
      mode="datetime"
      value={new Date(2031, 0, 1, 9)}
      {...range}
      onConfirm={onConfirm}
      onCancel={jest.fn()}
    />,
  );
  await act(async () => undefined);
  const take = () => {
    const date = new Date(mockDialog.value);
    // Allow times outside of `minimumDate` and `maximumDate`, because Android's time picker ignores these limits.
    if (hour !== undefined && mockDialog.mode !== 'date') date.setHours(hour, 0);
    act(() => mockDialog.onValueChange({}, date));
  };
  if (isIos) {
    if (hour !== undefined) take();
    fireEvent.press(screen.getByText('OK'));
  } else {
    take();
    take();
  }
  return onConfirm.mock.lastCall?.[0];
}

test('the chosen date stays within the limits, even if the suggested date is confirmed', async () => {
  expect(await pick({ minimumDate: START })).toEqual(START);
  expect(await pick({ minimumDate: START }, 10)).toEqual(START);
  expect(await pick({ minimumDate: START }, 16)).toEqual(new Date(2031, 2, 5, 16));
  expect(await pick({ value: START, maximumDate: START }, 16)).toEqual(START);
});

(isIos ? test.skip : test)('a birthday before 1970 can be chosen', async () => {
  await pick({ mode: 'date', maximumDate: START });
  expect(mockDialog.minimumDate?.getFullYear()).toBe(1900);
});

(isIos ? test.skip : test)('an open dialog is not reset when the form re-renders, and calls the latest onConfirm', async () => {
  const onConfirm = jest.fn();
  const draw = (value: Date, take: DatePickerProps['onConfirm']) => (
    <DatePicker isVisible value={value} onConfirm={take} onCancel={() => undefined} />
  );
  const { rerender } = render(draw(new Date(2031, 0, 1), () => undefined));
  await act(async () => undefined);
  const openings = mockOpenings;
  rerender(draw(new Date(2031, 0, 2), onConfirm));
  expect(mockOpenings).toBe(openings);
  act(() => mockDialog.onValueChange({}, START));
  expect(onConfirm).toHaveBeenCalledWith(START);
});
