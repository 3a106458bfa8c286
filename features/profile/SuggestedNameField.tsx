import type { ComponentProps } from 'react';

import { titleCase } from '@/core/util/titleCase';
import { PickField } from '@/ui/kit/PickField';
import { SelectModalV3 } from '@/ui/widgets/pickers/SelectModalV3';

interface Props extends Pick<ComponentProps<typeof SelectModalV3>, 'suggestion'> {
  /** Also the title of the picker. */
  label: string;
  example: string;
  /** What the service calls it. */
  name: string;
  value: string;
  onChange: (value: string) => void;
}

/** A profession or a band: one that others have, or a new one. */
export const SuggestedNameField = ({ label, example, name, value, onChange, suggestion }: Props) => (
  <SelectModalV3
    triggerComponent={<PickField isLight label={label} value={value} placeholder={`Contoh: ${example}`} />}
    header={label}
    placeholder={`Coba cari ${label}`}
    suggestion={suggestion}
    suggestionKey={name}
    suggestionPathResult={name}
    reformatFromApi={titleCase}
    refreshOnSelect
    onChange={onChange}
  />
);
