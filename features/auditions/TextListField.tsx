import { View } from 'react-native';

import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';

type Texts = readonly (string | null)[];

interface Props {
  /** The texts of all fields. A field in which nothing was ever typed can be `null`. */
  values: Texts;
  onChange: (values: Texts) => void;
  /** The label of all fields. The number of the field is added to this label. */
  label: string;
  placeholder: string;
  maxLength: number;
  add: { text: string; icon?: string };
  /** The first text is required, and the last remaining field can't be removed. */
  isRequired?: boolean;
}

/** A list of text fields to which the member can add more fields. */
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
        onRemoveAble={
          isRequired && values.length === 1 ? undefined : () => onChange(values.filter((_, other) => other !== index))
        }
      />
    ))}
    <IconTextLink {...add} onPress={() => onChange([...values, ''])} />
  </View>
);
