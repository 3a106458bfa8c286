import { featureMenu } from '@/ui/kit/menus/featureMenu';

interface MenuProps {
  onEdit: () => void;
  onDelete: () => void;
}

/** What a member can do with a concert of their own. */
export const scheduleOptions = featureMenu<MenuProps>(
  [
    { name: 'Edit', iconName: 'pencil', calls: ({ onEdit }) => onEdit },
    { name: 'Delete', iconName: 'delete', calls: ({ onDelete }) => onDelete },
  ],
  { isPromoting: false },
);
