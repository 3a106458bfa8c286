import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { AboutFeature } from '@/ui/widgets/screens/AboutFeature';

import { aboutLearn } from './learnMenu';

const VelumoLearnAboutScreen = ({ navigateTo }: EnhancedScreenProps) => (
  <AboutFeature content={aboutLearn} navigateTo={navigateTo} />
);

export default _enhancedNavigation(VelumoLearnAboutScreen);
