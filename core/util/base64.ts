import { toHttpsUrl } from './toHttpsUrl';

/** Returns true if the URL itself contains a picture as Base64 text, for example "data:image/png;base64,…". */
export const isDataUrl = (url: string): boolean => /^data:image[^,]*base64,/.test(url);

/** Removes the prefix of a data URL ("data:image/png;base64,") and returns only the Base64 text. */
export const stringBase64ToContent = (text: string): string => text.replace(/^data:[^,]*base64,/, '');

/**
 * Returns a data URL for a picture of which only the Base64 text is known. The image type "gif" may be wrong, but the image
 * components detect the real format.
 */
export const toDataUrl = (content: string): string => `data:image/gif;base64,${content}`;

/** Returns the size of the decoded file in bytes. */
export const bytesOfBase64 = (text: string): number => Math.floor((text.replace(/=+$/, '').length * 3) / 4);

export class DownloadError extends Error {
  /** True if the file doesn't exist, so that trying again is useless. */
  readonly isNotFound: boolean;

  constructor(status: number) {
    super(`The download ended with HTTP status ${status}`);
    this.isNotFound = status === 404 || status === 410;
  }
}

/** A download fails if no data arrives for this long. Without this limit, phones would wait forever. */
const STALL_TIMEOUT_MS = 15_000;

/** Downloads a file. Rejects if the HTTP status isn't a success. Otherwise, the app could use an error page as a picture. */
export const fetchAsBlob = (url: string): Promise<Blob> =>
  new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const restartTimeout = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        reject(new Error('The download has stopped'));
        request.abort();
      }, STALL_TIMEOUT_MS);
    };
    request.open('GET', toHttpsUrl(url));
    request.responseType = 'blob';
    // Each time data arrives, the timeout starts again. So a slow connection may take as long as it needs.
    request.onprogress = restartTimeout;
    request.onload = () => {
      const { status, response: file } = request as { status: number; response: Blob };
      if (status < 200 || status > 299) reject(new DownloadError(status));
      // Android loses the file's type, so set it again from the response's header.
      else resolve(file.slice(0, file.size, request.getResponseHeader('Content-Type') ?? file.type));
    };
    request.onerror = () => reject(new Error('The download has failed'));
    request.ontimeout = request.onerror;
    request.onloadend = () => clearTimeout(timer);
    restartTimeout();
    request.send();
  });

/** Returns the file as a data URL, for example "data:image/jpeg;base64,…". */
export const convertBlobToBase64 = (blob: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onerror = () => reject(reader.error ?? new Error('The file could not be read'));
    reader.onload = () => resolve(String(reader.result));
    reader.readAsDataURL(blob);
  });

/** Downloads a picture. Resolves with a data URL, not with the Base64 text alone. */
export const getBase64 = async (url: string): Promise<string> => convertBlobToBase64(await fetchAsBlob(url));
