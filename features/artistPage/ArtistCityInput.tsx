import { readMemberLocation } from '@/core/api/records/userRecord';
import type { MemberLocation } from '@/core/api/records/userRecord';
import { InputTextLight } from '@/ui/kit/InputTextLight';
import { InputModal } from '@/ui/widgets/pickers/InputModal';
import { CITIES } from '@/ui/widgets/pickers/pickSources';

interface Props {
  city: string;
  /** Taking the same city again gives one without a name. */
  onChange: (location: MemberLocation) => void;
}

const nothing = () => undefined;

export const ArtistCityInput = ({ city, onChange }: Props) => (
  <InputModal
    triggerComponent={
      <InputTextLight
        bordered
        required
        editable={false}
        size="mini"
        label="City"
        placeholder="Select city..."
        value={city}
        onChangeText={nothing}
      />
    }
    header="Select City"
    placeholder="Select city here..."
    {...CITIES}
    createNew={false}
    asObject
    selected={city}
    onChange={(pick) => onChange(readMemberLocation(pick))}
  />
);
