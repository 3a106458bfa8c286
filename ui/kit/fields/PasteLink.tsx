import { readClipboard } from '@/core/platform/clipboard';

import { IconTextLink } from '../buttons/IconTextLink';

interface Props {
  text: string;
  onPaste: (text: string) => void;
}

/** Fills a field from the clipboard. An empty one, or one that the member doesn't let the app read, leaves what was typed. */
export const PasteLink = ({ text, onPaste }: Props) => {
  const paste = async () => {
    const copied = await readClipboard().catch(() => '');
    if (copied) onPaste(copied);
  };
  return <IconTextLink text={text} icon="link-variant" onPress={paste} />;
};
