import { DownloadError, getBase64 } from './base64';

/**
 * Downloads the picture of a record that was edited, because the service expects the whole picture again with every edit.
 * Resolves with a data URL, or with '' if the picture no longer exists. Rejects after any other failure, because an edit with
 * '' would remove the picture from the record.
 */
export const downloadPicture = (url: string): Promise<string> =>
  getBase64(url).catch((failure: unknown) => {
    if (failure instanceof DownloadError && failure.isNotFound) return '';
    throw failure;
  });
