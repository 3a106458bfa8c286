import { alertMessage } from './alertMessage';

/** Tells the member that the chosen photo or song can't be used, because the app couldn't read or copy the file. */
export const alertUnreadableFile = (): void =>
  alertMessage(
    'File belum bisa dipakai',
    'Penyimpanan ponselmu mungkin penuh, atau file ini belum diunduh dari cloud. Coba lagi, ya.',
  );
