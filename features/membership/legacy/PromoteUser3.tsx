import { Component } from 'react';

import { mapResult, NO_RESPONSE } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { readPremiumPackagePrices } from '@/core/api/records/settingValues';
import type { PremiumPackage } from '@/core/api/records/settingValues';
import { fetchSetting } from '@/core/services/fetchSetting';
import type { Purchase } from '@/core/services/routes/membership';
import { parseDate } from '@/core/util/dateText';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';

import { onlyOnAndroid } from '../onlyOnAndroid';
import { PurchaseStep } from '../PurchaseStep';
import type { Plan } from '../PurchaseStep';

const mapParams = (getParam: GetParam<'PromoteUser3'>) => ({
  selectedPackage: getParam('selectedPackage', undefined),
  startDate: parseDate(getParam('startDate', ''), 'DD/MM/YYYY'),
  paymentStatus: getParam('paymentStatus', undefined) ?? 'new',
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

async function fetchPlan(selectedPackage?: PremiumPackage): Promise<ApiResult<Plan>> {
  if (!selectedPackage) return NO_RESPONSE;
  const prices = await fetchSetting(
    { setting_name: 'premium_member', key_name: 'price', package: selectedPackage.package_name.toLowerCase() },
    readPremiumPackagePrices,
    ({ length }) => length === 0,
  );
  return mapResult(prices, (list) => ({
    selectedPackage,
    durations: list.map(({ duration: name, discount_price: price, discount: note }) => ({
      name,
      price,
      note,
      months: Number.parseInt(name, 10) || 0,
    })),
  }));
}

/**
 * Step 3 of the older membership purchase: choosing the duration. Members also use this screen to renew or upgrade their
 * membership. The newer purchase begins on `MembershipScreen`.
 */
class PromoteUser3 extends Component<Props> {
  _proceed = (purchase: Purchase) => {
    const { paymentStatus, navigateTo } = this.props;
    navigateTo('PromoteUser4', { artistData: { ...purchase, paymentStatus } });
  };

  render() {
    return (
      <PurchaseStep
        {...this.props}
        hasPackageVouchers
        title="Premium Membership"
        question={(name) => `How long do you want your ${name} Membership?`}
        fetchPlan={fetchPlan}
        preselect={([, second]) => second?.months}
        onProceed={this._proceed}
      />
    );
  }
}

export default onlyOnAndroid(memberOnlyScreen<Props, Params>(PromoteUser3, mapParams));
