import { copyText } from './clipboard';
import { openDialog } from './dialog';
import { toast } from './toast';

/** Opens the browser's share sheet for a text. If the browser has none, offers to copy the text. */
export async function shareText(text: string, title = 'Bagikan'): Promise<void> {
  if (typeof navigator.share !== 'function') {
    openDialog({
      title,
      message: text,
      buttons: [{ text: 'Tutup' }, { text: 'Salin', onPress: () => void copyText(text).then(() => toast('Disalin')) }],
      cancelable: true,
    });
    return;
  }
  try {
    await navigator.share({ title, text });
  } catch (error) {
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
  }
}
