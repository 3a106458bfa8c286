import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps, GetParam } from '@/ui/kit/screen/screenProps';

import { PackageChooser } from './PackageChooser';

const mapParams = (getParam: GetParam<'PromoteUser2'>) => ({ selectedPackage: getParam('selectedPackage', undefined) });

type Params = ReturnType<typeof mapParams>;

/** Step 2 of the older membership purchase: choosing a package. The newer purchase begins on `MembershipScreen`. */
const PromoteUser2 = ({ selectedPackage, navigateTo, navigateBack }: EnhancedScreenProps & Params) => (
  <PackageChooser
    selectedPackage={selectedPackage}
    onBack={navigateBack}
    onSelect={(chosen) => navigateTo('PromoteUser3', { selectedPackage: chosen })}
  />
);

export default _enhancedNavigation<EnhancedScreenProps & Params, Params>(PromoteUser2, mapParams);
