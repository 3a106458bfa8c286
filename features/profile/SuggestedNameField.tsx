import { SelectField } from '@/ui/kit/fields/SelectField';
import type { CAPITALIZED_JOB_SOURCE, COMPANY_SOURCE } from '@/ui/widgets/pickers/pickSources';
import { SelectModalV3 } from '@/ui/widgets/pickers/SelectModalV3';

interface Props {
  source: typeof COMPANY_SOURCE | typeof CAPITALIZED_JOB_SOURCE;
  /** Also used as the title of the picker. */
  label: string;
  example: string;
  value: string;
  onChange: (value: string) => void;
}

/** A field for a profession or a band. The member selects an existing name or enters a new one. */
export const SuggestedNameField = ({ source, label, example, value, onChange }: Props) => (
  <SelectModalV3
    triggerComponent={<SelectField labelv2={label} value={value} placeholder={`Contoh: ${example}`} />}
    header={label}
    placeholder={`Coba cari ${label}`}
    {...source}
    refreshOnSelect
    onChange={onChange}
  />
);
