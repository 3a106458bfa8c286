import { alertMessage } from './alertMessage';

/** For the older forms. Their button is enabled even if the form isn't complete. */
export const alertIncomplete = (): void => alertMessage(null, 'Please fill the form correctly');
