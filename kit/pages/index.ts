import type { KitPage } from '../kitPage';

import { basicPages } from './Basics';
import { chatPages } from './Chat';
import { dialogPages } from './Dialogs';
import { fieldPages } from './Fields';
import { listPages } from './Lists';
import { menuPages } from './Menus';
import { sheetPages } from './Sheets';

export const AREAS: Readonly<Record<string, readonly KitPage[]>> = {
  Basics: basicPages,
  Lists: listPages,
  Fields: fieldPages,
  Sheets: sheetPages,
  Menus: menuPages,
  Dialogs: dialogPages,
  Chat: chatPages,
};
