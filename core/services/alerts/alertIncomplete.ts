import { alertMessage } from './alertMessage';

/** Tells the member that the form isn't complete. For older forms, whose button is enabled before all fields are filled. */
export const alertIncomplete = (): void => alertMessage(null, 'Please fill the form correctly');
