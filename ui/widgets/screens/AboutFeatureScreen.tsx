import type { AboutFeatureContent } from '@/core/services/routes/widgetScreens';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { GetParam } from '@/ui/kit/screen/screenProps';

import { AboutFeature } from './AboutFeature';

const PLACEHOLDER: AboutFeatureContent = {
  image: require('@/assets/images/bgVelumoLearn.png'),
  imageRatio: 1.8181818181818181,
  title: 'Title',
  subtitle: 'Subtitle',
  header: 'Header',
  paragraph: ['Paragraph'],
  route: 'VelumoLearnScreen',
  buttonTitle: 'Cari Podcast & Video',
};

const mapParams = (getParam: GetParam<'AboutFeatureScreen'>) => ({ content: getParam('content', PLACEHOLDER) });

export default _enhancedNavigation(AboutFeature, mapParams);
