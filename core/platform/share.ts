import { Share } from 'react-native';

/** Opens the phone's share sheet on a text, with a title where the sheet shows one; rejects when there is none to open. */
export async function shareText(text: string, title?: string): Promise<void> {
  await Share.share({ message: text, title }, { dialogTitle: title });
}
