import { Linking } from 'react-native';

/** Hands an address to the system. Only `openExternally`, `openMail` and `openWallet` call this: each lets one kind of address through. */
export async function openInSystemBrowser(url: string): Promise<void> {
  await Linking.openURL(url);
}
