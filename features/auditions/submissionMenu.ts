import type { AboutFeatureContent } from '@/core/services/routes/widgetScreens';
import { FEEDBACK_ROW, featureMenu } from '@/ui/kit/menus/featureMenu';

const ABOUT: AboutFeatureContent = {
  image: require('@/assets/images/bgAboutSubmission.png'),
  imageRatio: 20 / 11,
  title: 'Events & Auditions',
  subtitle: 'Beragam kegiatan untuk aktivitas bermusik kamu ada disini',
  header: 'Tentang Event & Audition',
  paragraph: [
    'Velumo menghadirkan beragam event dan audition untuk menambah pengalaman bermusikmu. Untuk ikut serta kamu cukup mendaftar, melengkapi profilmu, dan mengikuti petunjuk di setiap audition.',
    'Audition yang sudah berlangsung di Velumo antara lain Festival Suara Kota, Pekan Jazz Kota Dingin, dan Program Inkubasi Band Baru. Akan ada lebih banyak lagi, dan kamu bisa mengikutinya dengan mudah lewat Velumo.',
  ],
  route: 'Submission',
  buttonTitle: 'Jelajahi Event & Audition',
};

/** The row "Share" is only shown if `onShare` is set. */
export const SUBMISSION_OPTIONS = featureMenu<{ onShare?: () => void }>([
  { name: 'Share', iconName: 'share-variant', getAction: ({ onShare }) => onShare },
  { name: 'Buat Audition', iconName: 'plus', navigate: (navigateTo) => navigateTo('CreateSubmissionDetailForm') },
  {
    name: 'Tentang Event & Audition',
    iconName: 'information-outline',
    navigate: (navigateTo) => navigateTo('AboutFeatureScreen', { content: ABOUT }),
  },
  FEEDBACK_ROW,
]);
