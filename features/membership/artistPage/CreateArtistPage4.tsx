import { Component } from 'react';

import { mapResult } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { PremiumPackage } from '@/core/api/records/settingValues';
import { fetchPackages } from '@/core/services/fetchSetting';
import { rememberSource } from '@/core/services/openMembership';
import type { Purchase } from '@/core/services/routes/membership';
import { NO_COLOR } from '@/core/util/colors';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { ArtistPageSteps } from '@/ui/widgets/wizardSteps';

import { onlyOnAndroid } from '../onlyOnAndroid';
import { PurchaseStep } from '../PurchaseStep';
import type { Plan } from '../PurchaseStep';

const mapParams = (getParam: GetParam<'CreateArtistPage4'>) => ({ artistData: getParam('artistData', undefined) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

const TRANSPARENT = { backgroundColor: NO_COLOR };

const ARTIST_PAGE_DURATIONS = [
  { name: '1 month', months: 1 },
  { name: '2 month', months: 2 },
] as const;

const planOf = (selectedPackage: PremiumPackage): Plan => ({
  selectedPackage,
  durations: ARTIST_PAGE_DURATIONS.map((duration) => ({ ...duration, price: selectedPackage.price * duration.months, note: '' })),
});

async function fetchPlan(selectedPackage?: PremiumPackage): Promise<ApiResult<Plan | undefined>> {
  if (selectedPackage) return { code: 200, result: planOf(selectedPackage) };
  return mapResult(await fetchPackages(), ([first]) => first && planOf(first));
}

/** Step 4 of creating an artist page. The member buys a premium membership and chooses for how long the page is shown. */
class CreateArtistPage4 extends Component<Props> {
  _proceed = (purchase: Purchase) => {
    const { artistData, navigateTo } = this.props;
    if (!artistData) return;
    rememberSource('artist_showcase');
    navigateTo('CreateArtistPage5', { artistData: { ...artistData, ...purchase } });
  };

  render() {
    return (
      <PurchaseStep
        {...this.props}
        title="Create Artist Page"
        top={<ArtistPageSteps index={4} style={TRANSPARENT} />}
        question={() => 'How long do you want your artist page to be displayed ?'}
        fetchPlan={fetchPlan}
        preselect={([first], months) => months ?? first?.months}
        onProceed={this._proceed}
      />
    );
  }
}

export default onlyOnAndroid(memberOnlyScreen<Props, Params>(CreateArtistPage4, mapParams));
