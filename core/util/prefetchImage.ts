import { DownloadError, getBase64 } from './base64';

/**
 * Starts to download the picture of a record that is being edited, because the service expects the whole picture again with
 * every edit. Returns a function that resolves with the picture as a data URL, or with '' if the picture no longer exists.
 * After any other failure, the returned function rejects, because an edit with '' would remove the picture from the record.
 * Calling the returned function again retries the download.
 */
export function prefetchImage(url: string): () => Promise<string> {
  let download: Promise<string> | undefined;
  const get = () => {
    download ??= getBase64(url).catch((failure: unknown) => {
      download = undefined;
      if (failure instanceof DownloadError && failure.isNotFound) return '';
      throw failure;
    });
    return download;
  };
  get().catch(() => undefined);
  return get;
}
