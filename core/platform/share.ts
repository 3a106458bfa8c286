import { Share } from 'react-native';

/** Opens the phone's share sheet on a text; rejects when there is none to open. */
export async function shareText(text: string): Promise<void> {
  await Share.share({ message: text });
}
