import { StyleSheet, View } from 'react-native';

import { SHIP_GREY_CALM } from '@/core/util/colors';
import { WP3 } from '@/core/util/sizes';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { Icon } from '@/ui/kit/pictures/Icon';

interface Props {
  /** The name of an icon in the Material Community font. */
  icon: string;
  value: string;
  placeholder: string;
  onChange: (text: string) => void;
}

/** A field for the URL of the member's page on another web site. */
export const SocialMediaInput = ({ icon, value, placeholder, onChange }: Props) => (
  <View style={styles.row}>
    <Icon centered type="MaterialCommunityIcons" name={icon} size="large" color={SHIP_GREY_CALM} />
    <InputTextLight
      keyboardType="url"
      size="mini"
      value={value}
      placeholder={placeholder}
      onChangeText={onChange}
      style={styles.field}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, marginBottom: WP3 },
  field: { flex: 1, marginBottom: 0 },
});
