import { openExternally } from './openExternally';

/** Returns the URL of the website on which the owner of an e-mail address can read their e-mails. */
export function mailboxOf(email: string): string {
  const host = email.includes('@')
    ? email
        .slice(email.lastIndexOf('@') + 1)
        .trim()
        .toLowerCase()
    : 'gmail.com';
  return `http://${host.includes('yahoo') ? 'mail.yahoo.com' : host}`;
}

export const goToMailbox = (email: string): Promise<boolean> => openExternally(mailboxOf(email));
