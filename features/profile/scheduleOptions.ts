import { featureMenu } from '@/ui/kit/menus/featureMenu';

interface MenuProps {
  onEdit: () => void;
  onDelete: () => void;
}

/** The menu for one of the member's own concerts. */
export const scheduleOptions = featureMenu<MenuProps>(
  [
    { name: 'Edit', iconName: 'pencil', getAction: ({ onEdit }) => onEdit },
    { name: 'Delete', iconName: 'delete', getAction: ({ onDelete }) => onDelete },
  ],
  { isPromoting: false },
);
