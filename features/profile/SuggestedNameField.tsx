import { jobTitleCase } from '@/core/util/jobTitleCase';
import { SelectField } from '@/ui/kit/fields/SelectField';
import { JOB_SOURCE } from '@/ui/widgets/pickers/pickSources';
import type { COMPANY_SOURCE } from '@/ui/widgets/pickers/pickSources';
import { SelectModalV3 } from '@/ui/widgets/pickers/SelectModalV3';

interface Props {
  source: typeof COMPANY_SOURCE | typeof JOB_SOURCE;
  /** Also used as the title of the picker. */
  label: string;
  example: string;
  value: string;
  onChange: (value: string) => void;
}

/** A field for a profession or a band. The member selects an existing name or enters a new one. */
export const SuggestedNameField = ({ source, label, example, value, onChange }: Props) => (
  <SelectModalV3
    triggerComponent={<SelectField isLight label={label} value={value} placeholder={`Contoh: ${example}`} />}
    header={label}
    placeholder={`Coba cari ${label}`}
    {...source}
    // Keep the name of a band as it is: "AC/DC" would become "Ac Dc".
    reformatFromApi={source === JOB_SOURCE ? jobTitleCase : undefined}
    refreshOnSelect
    onChange={onChange}
  />
);
