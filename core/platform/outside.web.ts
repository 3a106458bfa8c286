/** Hands an address to the system. Only `openOutside` and `openMail` call this: web pages and letters, nothing else. */
export async function openInSystemBrowser(address: string): Promise<void> {
  window.open(address, '_blank', 'noopener,noreferrer');
}
