import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getSettingDetail } from '@/core/api/endpoints/settings';
import { mapResult } from '@/core/api/envelope';
import { readPostDurations } from '@/core/api/records/settingValues';
import type { PostDurationOption } from '@/core/api/records/settingValues';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { SHIP_GREY } from '@/core/util/colors';
import { WP2, WP4 } from '@/core/util/sizes';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';
import { SelectionBar } from '@/ui/widgets/pickers/SelectionBar';

interface Props {
  value?: string;
  onChange: (duration: string) => void;
  /** Called instead of `onChange` if the selected duration requires a premium membership. Not set for premium members. */
  onPremium?: () => void;
}

/** Lets the member choose how long a new project stays published. */
export class DurationField extends Component<Props, { options: LoadedRecord<readonly PostDurationOption[]> }> {
  _options = createRecordLoader<readonly PostDurationOption[]>({
    onChange: (options) => this.setState({ options }),
    load: async () => {
      const response = await sendRequest(getSettingDetail, { setting_name: 'ads', key_name: 'post_duration' });
      return mapResult(response, ({ value }) => readPostDurations(value));
    },
  });

  state = { options: this._options.loaded };

  componentDidMount() {
    void this._options.load();
  }

  _choose({ duration, is_premium: isPremium }: PostDurationOption) {
    const { value = '', onChange, onPremium } = this.props;
    if (duration.toLowerCase() === value.toLowerCase()) onChange('');
    else if (isPremium && onPremium) onPremium();
    else onChange(duration);
  }

  _renderOptions = (options: readonly PostDurationOption[]) => (
    <SelectionBar
      selectedValue={this.props.value}
      options={options.map(({ duration, is_premium: isPremium }) => ({ key: duration.toLowerCase(), text: duration, isPremium }))}
      onPress={(key) => {
        const option = options.find(({ duration }) => duration.toLowerCase() === key);
        if (option) this._choose(option);
      }}
    />
  );

  render() {
    return (
      <View style={styles.field}>
        <Text size="mini" weight={400} color={SHIP_GREY} style={styles.label}>
          Durasi Project
        </Text>
        <LoadedView small {...this.state.options} onRetry={this._options.load}>
          {this._renderOptions}
        </LoadedView>
      </View>
    );
  }
}

const styles = StyleSheet.create({ field: { marginBottom: WP4 }, label: { marginBottom: WP2 } });
