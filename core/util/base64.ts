import { toHttpsUrl } from './toHttpsUrl';

/** A picture written out in its address. */
export const isDataUrl = (url: string): boolean => /^data:image[^,]*base64,/.test(url);

/** Base64 text without the prefix of a data address. */
export const stringBase64ToContent = (text: string): string => text.replace(/^data:[^,]*base64,/, '');

/** Shows a picture of which only the Base64 text is known; what it is drawn with finds out its real format. */
export const toDataUrl = (content: string): string => `data:image/gif;base64,${content}`;

/** The size of the file that a Base64 text holds. */
export const bytesOfBase64 = (text: string): number => Math.floor((text.replace(/=+$/, '').length * 3) / 4);

export class DownloadError extends Error {
  /** There is no such file, and another try won't find one. */
  readonly isNotFound: boolean;

  constructor(status: number) {
    super(`The download ended with HTTP status ${status}`);
    this.isNotFound = status === 404 || status === 410;
  }
}

/** How long nothing may arrive, in milliseconds: phones would wait for ever. */
const STALL_TIMEOUT_MS = 15_000;

/** Downloads an address. An answer that isn't the file is a failure, not a picture. */
export const fetchAsBlob = (url: string): Promise<Blob> =>
  new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        reject(new Error('The download has stopped'));
        request.abort();
      }, STALL_TIMEOUT_MS);
    };
    request.open('GET', toHttpsUrl(url));
    request.responseType = 'blob';
    // A slow line may take as long as it needs.
    request.onprogress = wait;
    request.onload = () => {
      const { status, response: file } = request as { status: number; response: Blob };
      if (status < 200 || status > 299) reject(new DownloadError(status));
      // Android forgets what kind of file it is.
      else resolve(file.slice(0, file.size, request.getResponseHeader('Content-Type') ?? file.type));
    };
    request.onerror = () => reject(new Error('The download has failed'));
    request.onloadend = () => clearTimeout(timer);
    wait();
    request.send();
  });

/** "data:image/jpeg;base64,…" */
export const convertBlobToBase64 = (blob: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onerror = () => reject(reader.error ?? new Error('The file could not be read'));
    reader.onload = () => resolve(String(reader.result));
    reader.readAsDataURL(blob);
  });

/** Downloads a picture whole, as the service takes it back. */
export const getBase64 = async (url: string): Promise<string> => convertBlobToBase64(await fetchAsBlob(url));
