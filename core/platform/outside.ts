import { Linking } from 'react-native';

/** Hands an address to the system. Only `openOutside` (http and https) and `openMail` call this, and let nothing else through. */
export async function openInSystemBrowser(address: string): Promise<void> {
  await Linking.openURL(address);
}
