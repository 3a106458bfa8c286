import { openDialog } from './dialog';

/** No store stands behind a page: where a phone lets its store ask for stars, the browser says so. */
export async function requestStoreReview(): Promise<void> {
  openDialog({
    title: 'Suka Velumo?',
    message: 'Kasih bintang di Play Store atau App Store, ya.',
    buttons: [{ text: 'Tutup' }],
    cancelable: true,
  });
}
