import { readMemberLocation } from '@/core/api/records/userRecord';
import type { MemberLocation } from '@/core/api/records/userRecord';
import { SelectField } from '@/ui/kit/fields/SelectField';
import { InputModal } from '@/ui/widgets/pickers/InputModal';
import { CITY_SOURCE } from '@/ui/widgets/pickers/pickSources';

interface Props {
  city: string;
  /** Choosing the selected city again clears the selection: `city_name` is then empty. */
  onChange: (location: MemberLocation) => void;
}

export const ArtistCityInput = ({ city, onChange }: Props) => (
  <InputModal
    triggerComponent={<SelectField required label="City" placeholder="Select city..." value={city} />}
    header="Select City"
    placeholder="Select city here..."
    {...CITY_SOURCE}
    createNew={false}
    asObject
    selected={city}
    onChange={(pick) => onChange(readMemberLocation(pick))}
  />
);
