/** Hands an address to the system. Only `openOutside` calls this: it lets http and https through and nothing else. */
export async function openInSystemBrowser(address: string): Promise<void> {
  window.open(address, '_blank', 'noopener,noreferrer');
}
