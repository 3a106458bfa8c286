import { useEffect } from 'react';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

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
    // Whenever one of these changes, Android's dialog is set anew.
    mockUseEffect(() => {
      mockOpenings += 1;
    }, [value.getTime(), onValueChange, onDismiss]);
    return null;
  },
}));

const START = new Date(2031, 2, 5, 14, 30);

/** What the member gets who turns the phone's clock to this hour of the first day, or leaves it as it opens. */
async function pick(range: Partial<DatePickerProps>, hour?: number): Promise<Date | undefined> {
  const onConfirm = jest.fn<void, [Date]>();
  render(<DatePicker isVisible mode="datetime" value={new Date(2031, 0, 1, 9)} {...range} onConfirm={onConfirm} onCancel={jest.fn()} />);
  await act(async () => undefined);
  const take = () => {
    const date = new Date(mockDialog.value);
    // The system's clock knows no limits.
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

test('a moment stays within its limits, also when it is taken as the picker opens', async () => {
  expect(await pick({ minimumDate: START })).toEqual(START);
  expect(await pick({ minimumDate: START }, 10)).toEqual(START);
  expect(await pick({ minimumDate: START }, 16)).toEqual(new Date(2031, 2, 5, 16));
  expect(await pick({ value: START, maximumDate: START }, 16)).toEqual(START);
});

(isIos ? test.skip : test)('a birthday may lie before 1970', async () => {
  await pick({ mode: 'date', maximumDate: START });
  expect(mockDialog.minimumDate?.getFullYear()).toBe(1900);
});

(isIos ? test.skip : test)('a dialog stays as it was turned while the form behind it is drawn anew, and tells the form as it is by then', async () => {
  const onConfirm = jest.fn();
  const draw = (value: Date, take: DatePickerProps['onConfirm']) => <DatePicker isVisible value={value} onConfirm={take} onCancel={() => undefined} />;
  const { rerender } = render(draw(new Date(2031, 0, 1), () => undefined));
  await act(async () => undefined);
  const openings = mockOpenings;
  rerender(draw(new Date(2031, 0, 2), onConfirm));
  expect(mockOpenings).toBe(openings);
  act(() => mockDialog.onValueChange({}, START));
  expect(onConfirm).toHaveBeenCalledWith(START);
});
