import { View } from 'react-native';

import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';

type Texts = readonly (string | null)[];

interface Props {
  /** A field that was never typed in may hold `null`. */
  values: Texts;
  onChange: (values: Texts) => void;
  /** Each field's number follows it. */
  label: string;
  placeholder: string;
  maxLength: number;
  add: { text: string; icon?: string };
  /** The first is required, and the last one left can't be taken away. */
  isRequired?: boolean;
}

/** Any number of short texts. */
export const TextListField = ({ values, onChange, label, placeholder, maxLength, add, isRequired = false }: Props) => (
  <View>
    {values.map((value, index) => (
      <InputTextLight
        key={index}
        bordered
        size="mini"
        label={`${label}${index + 1}`}
        labelWeight={400}
        required={isRequired && index === 0}
        autoCapitalize="sentences"
        placeholder={placeholder}
        maxLength={maxLength}
        value={value}
        onChangeText={(text) => onChange(values.map((before, other) => (other === index ? text : before)))}
        onRemoveAble={isRequired && values.length === 1 ? undefined : () => onChange(values.filter((_, other) => other !== index))}
      />
    ))}
    <IconTextLink {...add} onPress={() => onChange([...values, ''])} />
  </View>
);
