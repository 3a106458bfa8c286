import type { AboutFeatureContent } from '@/core/services/routes/widgetScreens';
import { FEEDBACK_ROW, featureMenu } from '@/ui/kit/menus/featureMenu';

const ABOUT: AboutFeatureContent = {
  image: require('@/assets/images/bgVelumoConnect.png'),
  imageRatio: 20 / 11,
  title: 'Velumo Connect',
  subtitle: 'Perluas wawasan musikmu disini',
  header: 'Tentang Velumo Connect',
  paragraph: [
    'Velumo Connect mempertemukan kamu dengan para profesional dari berbagai bidang industri musik. Lewat sesi-sesinya kamu bisa berinteraksi langsung, menambah wawasan dan memperluas jaringanmu.',
    'Saat ini Velumo Connect hadir sebagai webinar interaktif, bersama pembicara yang ahli di bidangnya.',
    'Topik setiap sesi praktis dan edukatif: tentang membuat musik, dan tentang semua hal yang mendukungnya.',
  ],
  route: 'VelumeetScreen',
  buttonTitle: 'Jelajahi Velumo Connect',
};

/** The menu of the live sessions. The row "Bagikan" (share) is only shown if `onShare` is passed. */
export const VM_OPTIONS = featureMenu<{ onShare?: () => void }>([
  { name: 'Bagikan', iconName: 'share-variant', getAction: ({ onShare }) => onShare },
  { name: 'Buat Sesi Sendiri', iconName: 'plus', navigate: (navigateTo) => navigateTo('CreateSessionContentForm') },
  {
    name: 'Tentang Velumo Connect',
    iconName: 'information-outline',
    navigate: (navigateTo) => navigateTo('AboutFeatureScreen', { content: ABOUT }),
  },
  FEEDBACK_ROW,
]);
