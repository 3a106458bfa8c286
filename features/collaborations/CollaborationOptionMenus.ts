import { FEEDBACK_ROW, featureMenu } from '@/ui/kit/menus/featureMenu';

interface MenuActions {
  /** Only set on the page of a single project. */
  onShare?: () => void;
  /** Set on all screens with this menu, except the page of a single project. */
  onCreate?: () => void;
}

/** The menu in the header of the screens about collaborations. */
export const CollaborationOptionMenus = featureMenu<MenuActions>([
  { name: 'Mulai Kolaborasi', iconName: 'plus-circle-outline', getAction: ({ onCreate }) => onCreate },
  { name: 'Share', iconName: 'share-variant', getAction: ({ onShare }) => onShare },
  { name: 'About Collaboration', iconName: 'information-outline', navigate: (navigateTo) => navigateTo('Collaboration') },
  FEEDBACK_ROW,
]);
