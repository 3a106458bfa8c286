import { Linking } from 'react-native';

/**
 * Opens a URL outside the app. Only `openExternally`, `openMail` and `openOtherApp` may call this, because each of them checks
 * the URL first.
 */
export async function openInSystemBrowser(url: string): Promise<void> {
  await Linking.openURL(url);
}
