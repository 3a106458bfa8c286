import { openOutside } from './openOutside';

/** Opens the web mail of the address's provider. */
export function goToMailbox(email: string): Promise<boolean> {
  const host = email.slice(email.lastIndexOf('@') + 1).trim().toLowerCase();
  return openOutside(`http://${host.includes('yahoo') ? 'mail.yahoo.com' : host}`);
}
