import { WP90 } from '@/core/util/sizes';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

import { ProjectIntro } from '../ProjectIntro';

/** The introduction to the older form for a project. No other screen opens it, only links and notifications do. */
const PromoteCollab = ({ navigateTo, navigateBack }: EnhancedScreenProps) => (
  <ProjectIntro
    isLegacy
    pictureWidth={WP90}
    invitation="So what are you waiting for? Click button below to start your journey with us!"
    action="CREATE COLLABORATION PROJECT"
    onStart={() => navigateTo('PromoteCollab1')}
    onBack={navigateBack}
  />
);

export default _enhancedNavigation(PromoteCollab);
