import { convertBlobToBase64, fetchAsBlob, isDataUrl, stringBase64ToContent } from '@/core/util/base64';
import { fileNameOf } from '@/core/util/fileNameOf';
import { isIos } from '@/core/util/system';

import { createFileUrl, chooseFile } from './browserFile';
import { centerCrop } from './centerCrop';
import type { PickedPhoto, PickOptions } from './photos';

export type { PickedPhoto, PickOptions } from './photos';

/** Always resolves with true. If a permission is needed, the browser itself asks the member. */
export const requestCameraPermission = async (): Promise<boolean> => true;

const contentOf = async (data: Blob): Promise<string> => stringBase64ToContent(await convertBlobToBase64(data));

async function decode(url: string): Promise<HTMLImageElement> {
  const picture = new Image();
  picture.src = url;
  await picture.decode();
  return picture;
}

async function draw(
  picture: HTMLImageElement,
  cut: ReturnType<typeof centerCrop>,
  width: number,
  height: number,
  name: string,
  quality: number,
): Promise<PickedPhoto> {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d');
  if (!context) throw new Error("The browser can't draw pictures");
  // A JPEG has no transparency, and transparent areas would turn black. So start with a white background.
  context.fillStyle = '#ffffff';
  context.fillRect(0, 0, width, height);
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, cut.originX, cut.originY, cut.width, cut.height, 0, 0, width, height);
  const data = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
  if (!data) throw new Error('The picture could not be converted to a JPEG');
  return { uri: createFileUrl(data, name), width, height, base64: await contentOf(data) };
}

const asJpeg = (name: string): string => `${name.replace(/\.\w+$/, '')}.jpg`;

/**
 * Reads the chosen picture. Browsers have no crop editor. So if `allowsEditing` and `aspect` are set, this function cuts out
 * the middle of the picture. If the browser build behaves like iOS (see `isIos`), this part is a square, because the crop
 * editor of iPhones only supports squares.
 */
async function pick(file: File | null, { allowsEditing, aspect }: PickOptions): Promise<PickedPhoto | null> {
  if (!file) return null;
  const uri = createFileUrl(file, file.name);
  const picture = await decode(uri);
  const size = { width: picture.naturalWidth, height: picture.naturalHeight };
  if (!allowsEditing || !aspect) return { uri, ...size, base64: await contentOf(file) };
  const cut = centerCrop(size, isIos ? { width: 1, height: 1 } : { width: aspect[0], height: aspect[1] });
  return draw(picture, cut, cut.width, cut.height, asJpeg(file.name), 1);
}

/** Resolves with null if the member cancels. */
export const pickFromLibrary = async (options: PickOptions = {}) => pick(await chooseFile('image/*'), options);
export const takeWithCamera = async (options: PickOptions = {}) => pick(await chooseFile('image/*', 'environment'), options);

/**
 * Converts a picture to a JPEG of the given size. If one side is missing, the aspect ratio is kept. If both sides are given,
 * the picture is cropped to fit.
 */
export async function resizeToJpeg(uri: string, size: { width?: number | null; height?: number | null }): Promise<PickedPhoto> {
  const picture = await decode(uri);
  const original = { width: picture.naturalWidth, height: picture.naturalHeight };
  const ratio = original.width / original.height;
  const width = Math.round(size.width || (size.height ? size.height * ratio : original.width));
  const height = Math.round(size.height || width / ratio);
  const name = fileNameOf(uri) || 'picture';
  return draw(picture, centerCrop(original, { width, height }), width, height, asJpeg(name), 0.9);
}

/** Returns the size of a file on the device, in bytes. */
export const getFileSize = async (uri: string): Promise<number> => (await fetchAsBlob(uri)).size;

/** Downloads the picture as a file, because browsers have no gallery. */
export async function saveToAlbum(url: string, album: string, fileName?: string): Promise<boolean> {
  const picture = await fetchAsBlob(url);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(picture);
  link.download = fileName ?? (isDataUrl(url) ? `${album}.jpg` : /[^/?#]+(?=[?#]|$)/.exec(url)?.[0]) ?? album;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  return true;
}
