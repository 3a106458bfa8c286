import { lazy, Suspense, useCallback, useEffect, useRef, useState } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';

import { GREY_LABEL, REDDISH, WHITE } from '@/core/util/colors';
import { isIos } from '@/core/util/system';
import { TapArea } from '@/core/util/TapArea';

const Picker = lazy(() => import('@react-native-community/datetimepicker'));

export interface DatePickerProps {
  isVisible: boolean;
  mode?: 'date' | 'time' | 'datetime';
  value: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  onConfirm: (date: Date) => void;
  onCancel: () => void;
}

type OpenPickerProps = Omit<DatePickerProps, 'isVisible'>;

/**
 * The system's date picker, shown over the whole screen. Replaces a date outside the limits with the nearest limit, because
 * Android's time dialog ignores the limits, and iOS corrects the date without reporting the new one.
 */
export function DatePicker({ isVisible, value, onConfirm, ...rest }: DatePickerProps) {
  if (!isVisible) return null;
  const { minimumDate: first, maximumDate: last } = rest;
  const clamp = (date: Date) => (first && date < first ? first : last && date > last ? last : date);
  const Dialog = isIos ? IosPicker : AndroidPicker;
  return (
    <Suspense>
      <Dialog {...rest} value={clamp(value)} onConfirm={(date) => onConfirm(clamp(date))} />
    </Suspense>
  );
}

/**
 * The default minimum date on Android. Without it, a picker with a maximum date would begin in 1970, and members born earlier
 * couldn't enter their birthday.
 */
const FIRST_DAY = new Date(1900, 0, 1);

/**
 * Android has separate dialogs for the date and the time, so the mode "datetime" opens one after the other. An open dialog
 * is reset whenever its value or one of its handlers changes. So the value and the handlers stay the same while the dialog is
 * open, and the handlers read the latest props from a ref.
 */
function AndroidPicker({ mode = 'date', value, ...rest }: OpenPickerProps) {
  const latest = useRef(rest);
  useEffect(() => {
    latest.current = rest;
  });
  const [first] = useState(value);
  const [day, setDay] = useState<Date>();
  const step = day || mode === 'time' ? 'time' : 'date';
  const isTimeMissing = mode === 'datetime' && !day;
  const _take = useCallback(
    (_event: object, date: Date) => (isTimeMissing ? setDay(date) : latest.current.onConfirm(date)),
    [isTimeMissing],
  );
  const _dismiss = useCallback(() => latest.current.onCancel(), []);
  const { minimumDate = FIRST_DAY, maximumDate } = rest;
  return (
    <Picker
      key={step}
      minimumDate={minimumDate}
      maximumDate={maximumDate}
      mode={step}
      value={day ?? first}
      onValueChange={_take}
      onDismiss={_dismiss}
    />
  );
}

/** iOS only provides the date wheels. The sheet around them is rendered here. */
function IosPicker({ value, onConfirm, onCancel, ...picker }: OpenPickerProps) {
  const [date, setDate] = useState(value);
  return (
    <Modal visible transparent animationType="slide" onRequestClose={onCancel}>
      <View style={styles.beside}>
        <TapArea onTap={onCancel} />
      </View>
      <View style={styles.sheet}>
        <View style={styles.buttons}>
          <Pressable role="button" style={styles.button} onPress={onCancel}>
            <Text style={styles.cancel}>Batal</Text>
          </Pressable>
          <Pressable role="button" style={styles.button} onPress={() => onConfirm(date)}>
            <Text style={styles.confirm}>OK</Text>
          </Pressable>
        </View>
        <Picker
          {...picker}
          value={date}
          display="spinner"
          locale="id-ID"
          themeVariant="light"
          onValueChange={(_event, next) => setDate(next)}
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  beside: { flex: 1, backgroundColor: 'rgba(0, 0, 0, .4)' },
  sheet: { paddingBottom: 24, backgroundColor: WHITE },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 20 },
  cancel: { color: GREY_LABEL, fontSize: 17 },
  confirm: { color: REDDISH, fontSize: 17, fontWeight: '600' },
});
