import { SelectField } from '@/ui/kit/fields/SelectField';
import { InputModal } from '@/ui/widgets/pickers/InputModal';
import { COMPANY_SOURCE, JOB_SOURCE } from '@/ui/widgets/pickers/pickSources';

interface Props {
  kind: keyof typeof PICKERS;
  value: string;
  onChange: (value: string) => void;
  /** Replaces the default label, and uses the style of the newer forms. */
  labelv2?: string;
  placeholder?: string;
  required?: boolean;
}

const PICKERS = {
  role: {
    label: 'What is your role?',
    empty: 'Vocalist',
    picker: {
      header: 'Select Role',
      placeholder: 'Search role here...',
      ...JOB_SOURCE,
    },
  },
  company: {
    label: 'Band/Artist/Company Name',
    empty: 'Self Employed',
    picker: {
      header: 'Select Band/Artist/Company Name',
      placeholder: 'Search here...',
      ...COMPANY_SOURCE,
    },
  },
} as const;

/** A field for the member's role or company. The member selects a known name or creates a new one. */
export const PickedField = ({ kind, value, onChange, labelv2, placeholder, required }: Props) => {
  const defaults = PICKERS[kind];
  return (
    <InputModal
      {...defaults.picker}
      refreshOnSelect
      selected={value}
      onChange={onChange}
      triggerComponent={
        <SelectField
          required={required}
          label={labelv2 ? undefined : defaults.label}
          labelv2={labelv2}
          value={value}
          placeholder={placeholder ?? defaults.empty}
        />
      }
    />
  );
};
