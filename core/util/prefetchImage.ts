import { DownloadError, getBase64 } from './base64';

/**
 * A picture that the service holds and wants back whole with every edit. It is fetched ahead and, when that fails, again
 * when it is needed. One that no longer exists gives an empty text; while it can't be had for another reason this rejects,
 * so that nobody loses a picture to a lost connection.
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
