import { FEEDBACK_ROW, featureMenu } from '@/ui/kit/menus/featureMenu';

interface Given {
  /** Where there is one project to share. */
  onShare?: () => void;
  /** Where there are many of them. */
  onCreate?: () => void;
}

/** The menu of every screen about collaborations. */
export const CollaborationOptionMenus = featureMenu<Given>([
  { name: 'Mulai Kolaborasi', iconName: 'plus-circle-outline', getAction: ({ onCreate }) => onCreate },
  { name: 'Share', iconName: 'share-variant', getAction: ({ onShare }) => onShare },
  { name: 'About Collaboration', iconName: 'information-outline', navigate: (navigateTo) => navigateTo('Collaboration') },
  FEEDBACK_ROW,
]);
