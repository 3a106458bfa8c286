import { alertMessage } from './alertMessage';

/** Tells the member that the photo or song they have chosen can't be used. The app then couldn't copy the file. */
export const alertUnreadableFile = (): void =>
  alertMessage(
    'File belum bisa dipakai',
    'Penyimpanan ponselmu mungkin penuh, atau file ini belum diunduh dari cloud. Coba lagi, ya.',
  );
