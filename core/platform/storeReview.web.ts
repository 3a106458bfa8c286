import { openDialog } from './dialog';

/** Shows a dialog in place of the store's rating prompt, which browsers don't have. */
export async function requestStoreReview(): Promise<void> {
  openDialog({
    title: 'Suka Velumo?',
    message: 'Kasih bintang di Play Store atau App Store, ya.',
    buttons: [{ text: 'Tutup' }],
    cancelable: true,
  });
}
