import { titleCase } from '@/core/util/titleCase';
import { SelectField } from '@/ui/kit/fields/SelectField';

import { CITY_SOURCE } from './pickSources';
import { SelectModalV3 } from './SelectModalV3';

interface Props {
  value: string;
  onChange: (city: string) => void;
  label?: string;
  placeholder?: string;
  /** Whether the member can also enter a name that isn't among the suggestions. */
  createNew?: boolean;
}

/** A field for choosing a city, used in the forms for listings. */
export const CityField = ({
  value,
  onChange,
  label = 'Kota/Lokasi',
  placeholder = 'Pilih Kota/Lokasi',
  createNew = false,
}: Props) => (
  <SelectModalV3
    triggerComponent={<SelectField labelv2={label} value={value} placeholder={placeholder} />}
    header="Kota/Lokasi"
    placeholder="Coba cari Kota"
    {...CITY_SOURCE}
    reformatFromApi={titleCase}
    createNew={createNew}
    showSelection
    selected={value}
    selection={value}
    onRemoveSelection={() => onChange('')}
    onChange={onChange}
  />
);
