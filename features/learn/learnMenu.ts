import type { AboutFeatureContent } from '@/core/services/routes/widgetRoutes';
import { featureMenu, FEEDBACK_ROW } from '@/ui/kit/menus/featureMenu';

export const aboutLearn: AboutFeatureContent = {
  image: require('@/assets/images/bgVelumoLearn.png'),
  imageRatio: 20 / 11,
  title: 'Velumo Learn',
  subtitle: 'Edukasi musik melalui podcasts & videos',
  header: 'Tentang Velumo Learn',
  paragraph: [
    'Velumo Learn adalah platform streaming digital tempat para pencinta musik belajar tentang musik dari orang-orang berpengalaman di industri musik, melalui podcast dan video.',
    'Topiknya beragam: dari wawasan industri musik dan produksi musik sampai manajemen musik. Semuanya bisa menjadi rujukan utama para pencinta musik.',
    'Podcast dan video dibawakan oleh para pelaku industri yang berpengalaman, untuk menginspirasi para pencinta musik.',
    'Semua konten bisa dinikmati langsung di aplikasi.',
  ],
  route: 'VelumoLearnScreen',
  buttonTitle: 'Cari Podcast & Video',
};

/** Only an album can be shared from its menu. */
export const learnOptions = featureMenu<{ onShare?: () => void }>([
  { name: 'Bagikan', iconName: 'share-variant', calls: ({ onShare }) => onShare },
  {
    name: 'About Velumo Learn',
    iconName: 'information-outline',
    opens: (navigateTo) => navigateTo('AboutFeatureScreen', { content: aboutLearn }),
  },
  FEEDBACK_ROW,
]);
