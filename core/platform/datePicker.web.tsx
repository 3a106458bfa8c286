import { useEffect, useRef } from 'react';

import { GREY, PALE_BLUE_TWO, REDDISH } from '@/core/util/colors';

import { element } from './browserLayer';
import type { DatePickerProps } from './datePicker';
import { openDialog } from './dialog';

const KINDS = {
  date: { type: 'date', title: 'Pilih tanggal' },
  time: { type: 'time', title: 'Pilih jam' },
  datetime: { type: 'datetime-local', title: 'Pilih tanggal dan jam' },
} as const;

const two = (value: number) => String(value).padStart(2, '0');
const dayOf = (date: Date) => `${String(date.getFullYear()).padStart(4, '0')}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
const timeOf = (date: Date) => `${two(date.getHours())}:${two(date.getMinutes())}`;

type Mode = keyof typeof KINDS;

function write(date: Date, mode: Mode): string {
  if (mode === 'time') return timeOf(date);
  return mode === 'date' ? dayOf(date) : `${dayOf(date)}T${timeOf(date)}`;
}

/** Reads the text as local time. JavaScript reads a date without a time as UTC, so this function adds "T00:00". */
function read(text: string, mode: Mode): Date | undefined {
  const date = new Date(mode === 'time' ? `${dayOf(new Date())}T${text}` : mode === 'date' ? `${text}T00:00` : text);
  return Number.isNaN(date.getTime()) ? undefined : date;
}

/** A dialog that contains the browser's own date field. */
export function DatePicker({ isVisible, ...rest }: DatePickerProps) {
  const latest = useRef(rest);
  useEffect(() => {
    latest.current = rest;
  });

  useEffect(() => {
    if (!isVisible) return undefined;
    const { mode = 'date', value, minimumDate, maximumDate } = latest.current;
    const { type, title } = KINDS[mode];
    const field = element('input', {
      width: '100%',
      height: '48px',
      marginTop: '16px',
      padding: '0 12px',
      border: `1px solid ${PALE_BLUE_TWO}`,
      borderRadius: '6px',
      color: GREY,
      font: 'inherit',
      fontSize: '16px',
      outlineColor: REDDISH,
    });
    field.type = type;
    field.value = write(value, mode);
    field.setAttribute('aria-label', title);
    if (minimumDate) field.min = write(minimumDate, mode);
    if (maximumDate) field.max = write(maximumDate, mode);
    // The browser's calendar only offers dates within the limits, but the member can type any date. So correct typed dates.
    const keepInRange = () => {
      if (field.min && field.value && field.value < field.min) field.value = field.min;
      if (field.max && field.value && field.value > field.max) field.value = field.max;
    };
    field.onblur = keepInRange;

    return openDialog({
      title,
      content: field,
      cancelable: true,
      onDismiss: () => latest.current.onCancel(),
      buttons: [
        { text: 'Batal', onPress: () => latest.current.onCancel() },
        {
          text: 'OK',
          onPress: () => {
            keepInRange();
            const picked = read(field.value, mode);
            if (picked) latest.current.onConfirm(picked);
            else latest.current.onCancel();
          },
        },
      ],
    });
  }, [isVisible]);

  return null;
}
