import { _enhancedNavigation } from '@/ui/kit/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screenProps';
import { AboutFeature } from '@/ui/widgets/AboutFeature';

import { aboutLearn } from './learnMenu';

const VelumoLearnAboutScreen = ({ navigateTo }: EnhancedScreenProps) => <AboutFeature content={aboutLearn} navigateTo={navigateTo} />;

export default _enhancedNavigation(VelumoLearnAboutScreen);
