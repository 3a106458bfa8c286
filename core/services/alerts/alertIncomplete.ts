import { alertMessage } from './alertMessage';

/** For the older forms, whose button is there before they are complete. */
export const alertIncomplete = (): void => alertMessage(null, 'Please fill the form correctly');
