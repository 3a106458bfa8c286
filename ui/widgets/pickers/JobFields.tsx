import type { Job } from '@/core/api/records/userRecord';
import { InputText } from '@/ui/kit/fields/InputText';
import { SelectField } from '@/ui/kit/fields/SelectField';

import { InputModal } from './InputModal';
import { COMPANY_SOURCE, JOB_SOURCE } from './pickSources';

interface Texts {
  label: string;
  example?: string;
  header: string;
  search: string;
}

interface Props {
  value: Job;
  onChange: (job: Job) => void;
  title?: Partial<Texts>;
  company?: Partial<Texts>;
  /** True if the fields are shown on a dark background. */
  isDark?: boolean;
}

const TITLE: Texts = { label: 'Job title', example: 'Ex: Vocalist', header: 'Select profession', search: 'Search job here...' };
const COMPANY: Texts = {
  label: 'Company',
  example: 'Ex: Self Employed',
  header: 'Select Band or Company',
  search: 'Search company here...',
};

/** The fields for a member's job title and company. The member can select a suggestion, or enter any other text. */
export function JobFields({ value, onChange, title, company, isDark }: Props) {
  const field = (
    name: keyof Job,
    source: typeof JOB_SOURCE | typeof COMPANY_SOURCE,
    { label, example, header, search }: Texts,
  ) => (
    <InputModal
      refreshOnSelect
      triggerComponent={
        isDark ? (
          <InputText editable={false} label={label} value={value[name]} />
        ) : (
          <SelectField labelv2={label} value={value[name]} placeholder={example} />
        )
      }
      header={header}
      placeholder={search}
      {...source}
      selected={value[name]}
      onChange={(text) => onChange({ ...value, [name]: text })}
    />
  );
  return (
    <>
      {field('job_title', JOB_SOURCE, { ...TITLE, ...title })}
      {field('company_name', COMPANY_SOURCE, { ...COMPANY, ...company })}
    </>
  );
}
