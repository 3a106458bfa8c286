import { Component } from 'react';

import { postRegisterLocation } from '@/core/api/endpoints/auth';
import { getCity, getCountry } from '@/core/api/endpoints/pickLists';
import { alertIncomplete } from '@/core/services/alerts/alertIncomplete';
import { WHITE } from '@/core/util/colors';
import { readId, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { InputText } from '@/ui/kit/fields/InputText';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { InputModal } from '@/ui/widgets/pickers/InputModal';

import { LegacyPage } from './LegacyPage';
import { rememberSkipped } from './rememberSkipped';
import { SkipLink } from './SkipLink';

const mapParams = (getParam: GetParam<'RegisterLocationScreen'>) => ({ initialLoaded: getParam('initialLoaded', false) });

type Params = ReturnType<typeof mapParams>;

interface Place {
  id: Id;
  name: string;
}

interface State {
  country: Place;
  city: Place;
}

const NO_PLACE: Place = { id: '', name: '' };
const PLACES = [
  { place: 'country', label: 'Country', suggestion: getCountry },
  { place: 'city', label: 'City', suggestion: getCity },
] as const;

/**
 * Step 2 of the oldest registration (version 1): the member's country and city. The next step is `RegisterPhotoScreen`, which
 * is also a step of version 2.
 */
class RegisterLocationScreen extends Component<MemberScreenProps & Params, State> {
  state: State = { country: NO_PLACE, city: NO_PLACE };

  _next = async () => {
    const {
      userData: { id_user },
      navigateTo,
    } = this.props;
    const {
      country: { id: id_country },
      city: { id: id_city },
    } = this.state;
    if (!id_country || !id_city) alertIncomplete();
    else if (await sendForm(this.props, postRegisterLocation, { id_country, id_city, id_user }))
      navigateTo('RegisterPhotoScreen');
  };

  _skip = async () => {
    if (await rememberSkipped('3')) this.props.navigateTo('RegisterPhotoScreen');
  };

  render() {
    const { initialLoaded, isLoading, navigateBack } = this.props;
    return (
      <LegacyPage
        title="Location"
        blocksBack={initialLoaded}
        onBack={initialLoaded ? undefined : navigateBack}
        isLoading={isLoading}
        action={{ text: 'Next', onPress: this._next }}
        footer={<SkipLink text="skip" color={WHITE} onPress={this._skip} />}
      >
        {PLACES.map(({ place, label, suggestion }) => (
          <InputModal
            key={place}
            asObject
            triggerComponent={<InputText editable={false} label={label} value={this.state[place].name} />}
            header={`Select ${label}`}
            placeholder={`Search ${place} here…`}
            suggestion={suggestion}
            suggestionKey={`${place}_name`}
            suggestionPathResult={`${place}_name`}
            suggestionPathValue={`id_${place}`}
            createNew={false}
            selected={this.state[place].name}
            onChange={(pick) => {
              if (typeof pick === 'string') return;
              const chosen = { id: readId(pick[`id_${place}`]), name: readText(pick[`${place}_name`]) };
              this.setState((state) => ({ ...state, [place]: chosen }));
            }}
          />
        ))}
      </LegacyPage>
    );
  }
}

export default memberScreen<MemberScreenProps & Params, Params>(RegisterLocationScreen, mapParams);
