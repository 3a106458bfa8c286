import { copyText } from './clipboard';
import { openDialog } from './dialog';
import { toast } from './toast';

/** Opens the browser's share sheet on a text or, where it has none, offers to copy it. */
export async function shareText(text: string, title = 'Bagikan'): Promise<void> {
  if (typeof navigator.share !== 'function') {
    openDialog({
      title,
      message: text,
      buttons: [
        { text: 'Tutup' },
        { text: 'Salin', onPress: () => void copyText(text).then(() => toast('Disalin')) },
      ],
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
