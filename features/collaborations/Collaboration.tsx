import { WP70 } from '@/core/util/sizes';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

import { ProjectIntro } from './ProjectIntro';

const Collaboration = ({ navigateTo, navigateBack }: EnhancedScreenProps) => (
  <ProjectIntro
    pictureWidth={WP70}
    invitation="So what are you waiting for? Click the button below to start your journey with us!"
    action="Let’s get Started"
    onStart={() => navigateTo('CollaborationForm')}
    onBack={navigateBack}
  />
);

export default _enhancedNavigation(Collaboration);
