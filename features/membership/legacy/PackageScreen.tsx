import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps, GetParam } from '@/ui/kit/screen/screenProps';

import { onlyOnAndroid } from '../onlyOnAndroid';

import { PackageChooser } from './PackageChooser';

const mapParams = (getParam: GetParam<'PackageScreen'>) => ({
  selectedPackage: getParam('selectedPackage', undefined),
  onSelectedPackage: getParam('onSelectedPackage', undefined),
});

type Params = ReturnType<typeof mapParams>;

/** Lets the member choose another package, and passes it to the previous screen. */
const PackageScreen = ({ selectedPackage, onSelectedPackage, navigateBack }: EnhancedScreenProps & Params) => (
  <PackageChooser
    selectedPackage={selectedPackage}
    onBack={navigateBack}
    onSelect={(chosen) => {
      onSelectedPackage?.(chosen);
      navigateBack();
    }}
  />
);

export default onlyOnAndroid(_enhancedNavigation<EnhancedScreenProps & Params, Params>(PackageScreen, mapParams));
