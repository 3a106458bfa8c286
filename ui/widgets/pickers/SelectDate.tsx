import { PureComponent } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { DatePicker } from '@/core/platform/datePicker';
import type { DatePickerProps } from '@/core/platform/datePicker';
import { PALE_BLUE, SHIP_GREY, WHITE } from '@/core/util/colors';
import { formatDate, parseDate } from '@/core/util/dateText';
import { WP05, WP1, WP2, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { PLACEHOLDER_COLOR } from '@/ui/kit/fields/fieldStyle';
import { RequiredMark } from '@/ui/kit/fields/RequiredMark';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

interface SelectDateProps {
  /** The initial value. Later changes of this prop are ignored. */
  value?: string | null;
  /** Also called with the initial value. */
  onChangeDate?: (value: string) => void;
  dateFormat?: string;
  mode?: DatePickerProps['mode'];
  minimumDate?: string | Date;
  maximumDate?: string | Date;
  /** False hides the box for the day, so that only month and year are shown. The default is true. */
  withDate?: boolean;
  label?: string;
  required?: boolean;
  bold?: boolean;
  labelWeight?: number;
  labelColor?: string;
  /** A hint below the boxes. */
  wording?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The style of each box. */
  inputStyle?: StyleProp<ViewStyle>;
  /** Shown instead of the boxes for day, month and year. A press on it also opens the date picker. */
  children?: ReactNode;
}

interface State {
  isPicking: boolean;
  value: string;
}

const BOXES = [
  { format: 'DD', empty: 'Tgl', share: 1 },
  { format: 'MMMM', empty: 'Bulan', share: 2 },
  { format: 'YYYY', empty: 'Tahun', share: 2 },
] as const;

/** Shows day, month and year in separate boxes. A press on any of them opens the date picker. */
export class SelectDate extends PureComponent<SelectDateProps, State> {
  state: State = { isPicking: false, value: this.props.value ?? '' };

  componentDidMount() {
    this.props.onChangeDate?.(this.state.value);
  }

  _open = () => this.setState({ isPicking: true });

  _cancel = () => this.setState({ isPicking: false });

  _confirm = (date: Date) => {
    const value = formatDate(date, this._format());
    const isNew = value !== this.state.value;
    this.setState({ isPicking: false, value }, () => {
      if (isNew) this.props.onChangeDate?.(value);
    });
  };

  _format = () => this.props.dateFormat ?? 'YYYY-MM-DD';

  _limit = (date: string | Date | undefined) => (date instanceof Date ? date : parseDate(date, this._format()));

  _renderPicker() {
    const { mode, minimumDate, maximumDate } = this.props;
    return (
      <DatePicker
        isVisible={this.state.isPicking}
        mode={mode}
        value={parseDate(this.state.value, this._format()) ?? new Date()}
        minimumDate={this._limit(minimumDate)}
        maximumDate={this._limit(maximumDate)}
        onConfirm={this._confirm}
        onCancel={this._cancel}
      />
    );
  }

  _renderLabel() {
    const { label, required, bold, labelWeight = 400, labelColor = SHIP_GREY } = this.props;
    if (!label) return null;
    return (
      <View style={styles.label}>
        <Text size="xmini" color={labelColor} weight={bold ? 500 : labelWeight}>
          {label}
        </Text>
        {required ? <RequiredMark /> : null}
      </View>
    );
  }

  render() {
    const { children, disabled, style, withDate = true, wording, inputStyle, label } = this.props;
    if (children) {
      return (
        <>
          <Touchable disabled={disabled} style={style} onPress={this._open}>
            {children}
          </Touchable>
          {this._renderPicker()}
        </>
      );
    }
    const date = parseDate(this.state.value, this._format());
    return (
      <View style={[styles.field, style]}>
        {this._renderLabel()}
        <View style={styles.row}>
          {BOXES.slice(withDate ? 0 : 1).map(({ format, empty, share }) => {
            const text = date ? formatDate(date, format) : empty;
            return (
              <Touchable
                key={format}
                disabled={disabled}
                accessibilityLabel={[label, text].filter(Boolean).join(', ')}
                style={[styles.box, { flex: share }, inputStyle]}
                onPress={this._open}
              >
                <Text numberOfLines={1} size="xmini" color={date ? SHIP_GREY : PLACEHOLDER_COLOR} style={styles.text}>
                  {text}
                </Text>
                <Icon centered type="Entypo" name="chevron-down" size="xtiny" color={WHITE} background="dark-circle" />
              </Touchable>
            );
          })}
        </View>
        {wording ? (
          <Text size="xtiny" color={SHIP_GREY} style={styles.wording}>
            {wording}
          </Text>
        ) : null}
        {this._renderPicker()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // Fills the width if the parent is a column. In a row, the field shares the width with the other fields.
  field: { width: '100%', flexShrink: 1, marginBottom: WP4 },
  label: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: WP1 },
  row: { flexDirection: 'row', gap: WP2 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minWidth: 0,
    padding: WP2,
    borderWidth: 1,
    borderColor: PALE_BLUE,
    borderRadius: 6,
  },
  text: { flex: 1, marginRight: WP05 },
  wording: { marginTop: WP1 },
});
