import { FEEDBACK_ROW, featureMenu } from '@/ui/kit/menus/featureMenu';

interface MenuActions {
  /** Only set on screens that show a single project. */
  onShare?: () => void;
  /** Only set on screens that show several projects. */
  onCreate?: () => void;
}

/** The menu of all screens about collaborations. */
export const CollaborationOptionMenus = featureMenu<MenuActions>([
  { name: 'Mulai Kolaborasi', iconName: 'plus-circle-outline', getAction: ({ onCreate }) => onCreate },
  { name: 'Share', iconName: 'share-variant', getAction: ({ onShare }) => onShare },
  { name: 'About Collaboration', iconName: 'information-outline', navigate: (navigateTo) => navigateTo('Collaboration') },
  FEEDBACK_ROW,
]);
