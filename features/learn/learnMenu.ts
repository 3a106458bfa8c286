import type { AboutFeatureContent } from '@/core/services/routes/widgetScreens';
import { featureMenu, FEEDBACK_ROW } from '@/ui/kit/menus/featureMenu';

export const aboutLearn: AboutFeatureContent = {
  image: require('@/assets/images/bgVelumoLearn.png'),
  imageRatio: 20 / 11,
  title: 'Velumo Learn',
  subtitle: 'Edukasi musik melalui podcasts & videos',
  header: 'Tentang Velumo Learn',
  paragraph: [
    'Velumo Learn adalah platform streaming tempat kamu belajar langsung dari pelaku industri musik, lewat podcast dan video.',
    'Topiknya beragam: dari produksi sampai manajemen musik. Cocok jadi pegangan kamu yang serius di musik.',
    'Semua dibawakan oleh orang-orang yang sudah lama di bidangnya.',
    'Semua konten bisa dinikmati langsung di aplikasi.',
  ],
  route: 'VelumoLearnScreen',
  buttonTitle: 'Cari Podcast & Video',
};

/** The menu of the podcast and video screens. The row "Bagikan" (share) is only shown if `onShare` is passed. */
export const learnOptions = featureMenu<{ onShare?: () => void }>([
  { name: 'Bagikan', iconName: 'share-variant', getAction: ({ onShare }) => onShare },
  {
    name: 'About Velumo Learn',
    iconName: 'information-outline',
    navigate: (navigateTo) => navigateTo('AboutFeatureScreen', { content: aboutLearn }),
  },
  FEEDBACK_ROW,
]);
