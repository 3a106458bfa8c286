import { Share } from 'react-native';

/** Opens the phone's share sheet for a text. Some phones also show the title. Rejects if the sheet can't be opened. */
export async function shareText(text: string, title?: string): Promise<void> {
  await Share.share({ message: text, title }, { dialogTitle: title });
}
