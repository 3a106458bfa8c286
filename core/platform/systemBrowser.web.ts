import { openDialog } from './dialog';

const openPage = (url: string) => window.open(url, '_blank', 'noopener,noreferrer');

/** Hands an address to the system. Only `openExternally`, `openMail` and `openWallet` call this: each lets one kind of address through. */
export async function openInSystemBrowser(url: string): Promise<void> {
  const { host, protocol } = new URL(url);
  if (!protocol.startsWith('http')) {
    openPage(url);
    return;
  }
  // Some time after a press browsers refuse new pages, and tell so only for one that the app could reach.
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
