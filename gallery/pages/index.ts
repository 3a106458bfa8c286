import type { KitPage } from '../kitPage';

import { basicPages } from './Basics';
import { chatPages } from './Chat';
import { collaborationPages } from './Collaborations';
import { dialogPages } from './Dialogs';
import { fieldPages } from './Fields';
import { framePages } from './Frames';
import { legacyPages } from './Legacy';
import { listPages } from './Lists';
import { mediaPages } from './Media';
import { menuPages } from './Menus';
import { photoPages } from './Photos';
import { pickerPages } from './Pickers';
import { portfolioPages } from './Portfolio';
import { postPages } from './Posts';
import { searchPages } from './Search';
import { sheetPages } from './Sheets';
import { signInPages } from './SignIn';
import { tabPages } from './Tabs';

export const AREAS: Readonly<Record<string, readonly KitPage[]>> = {
  Basics: basicPages,
  Screens: [...framePages, ...tabPages, ...searchPages],
  Lists: listPages,
  Fields: fieldPages,
  Pickers: [...pickerPages, ...photoPages],
  Sheets: sheetPages,
  Menus: menuPages,
  Dialogs: dialogPages,
  Chat: chatPages,
  Posts: [...postPages, ...legacyPages],
  Collaborations: collaborationPages,
  Media: mediaPages,
  Portfolio: portfolioPages,
  'Sign-in': signInPages,
};
