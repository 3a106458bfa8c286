import { featureMenu } from '@/ui/kit/menus/featureMenu';

interface MenuProps {
  onEdit: () => void;
  onDelete: () => void;
}

/** What a member can do with a concert of their own. */
export const scheduleOptions = featureMenu<MenuProps>(
  [
    { name: 'Edit', iconName: 'pencil', getAction: ({ onEdit }) => onEdit },
    { name: 'Delete', iconName: 'delete', getAction: ({ onDelete }) => onDelete },
  ],
  { isPromoting: false },
);
