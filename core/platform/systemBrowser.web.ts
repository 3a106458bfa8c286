import { openDialog } from './dialog';

const openPage = (url: string) => window.open(url, '_blank', 'noopener,noreferrer');

/**
 * Opens a URL outside the app. Only `openExternally`, `openMail` and `openOtherApp` may call this, because each of them checks
 * the URL first.
 */
export async function openInSystemBrowser(url: string): Promise<void> {
  const { host, protocol } = new URL(url);
  if (!protocol.startsWith('http')) {
    openPage(url);
    return;
  }
  // Browsers block a new page if the last click was too long ago. `window.open` then returns null. With "noopener", it always
  // returns null. So open an empty page without "noopener" to notice a blocked page, and load the URL from the empty page.
  const page = window.open('', '_blank');
  if (page) {
    page.opener = null;
    const link = page.document.createElement('a');
    link.href = url;
    link.rel = 'noreferrer';
    link.click();
    return;
  }
  openDialog({
    title: `Buka ${host}?`,
    buttons: [{ text: 'Batal' }, { text: 'Buka', onPress: () => void openPage(url) }],
    cancelable: true,
  });
}
