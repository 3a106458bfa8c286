import { readClipboard } from '@/core/platform/clipboard';

import { IconTextLink } from '../buttons/IconTextLink';

interface Props {
  text: string;
  onPaste: (text: string) => void;
}

/**
 * A link that fills a field with the text from the clipboard. The field doesn't change if the clipboard is empty or if the
 * member doesn't allow the app to read it.
 */
export const PasteLink = ({ text, onPaste }: Props) => {
  const paste = async () => {
    const copied = await readClipboard().catch(() => '');
    if (copied) onPaste(copied);
  };
  return <IconTextLink text={text} icon="link-variant" onPress={paste} />;
};
