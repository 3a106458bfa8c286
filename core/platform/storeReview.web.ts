import { openDialog } from './dialog';

/** No store stands behind a page: where a phone lets its store ask for stars, the browser says so. */
export async function askForStoreReview(): Promise<void> {
  openDialog({
    title: 'Suka dengan Velumo?',
    message: 'Beri nilai Velumo di toko aplikasi ponselmu.',
    buttons: [{ text: 'Tutup' }],
    cancelable: true,
  });
}
