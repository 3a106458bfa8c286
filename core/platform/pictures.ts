import { isDataUrl, stringBase64ToContent } from '@/core/util/base64';
import { toHttpsUrl } from '@/core/util/toHttpsUrl';
import { isAndroid } from '@/core/util/system';

import { centerCrop } from './centerCrop';
import { pickerClosed, trackPicker } from './systemPicker';

export interface PickOptions {
  /** Whether the member may cut the picture before it is taken over. */
  allowsEditing?: boolean;
  /** Width and height of the cut, such as [18, 7]. */
  aspect?: readonly [number, number];
  /** A sheet lies below the picker, and may be gone with the answer. */
  isOverSheet?: boolean;
  /** Another picture is made of its file: `base64` may stay empty. */
  isFileOnly?: boolean;
}

export interface PickedPicture {
  /** Its last segment is the file's name. */
  uri: string;
  width: number;
  height: number;
  /** Without a "data:" prefix. */
  base64: string;
}

const picker = () => import('expo-image-picker');

export const requestLibraryPermission = async (): Promise<boolean> =>
  (await (await picker()).requestMediaLibraryPermissionsAsync()).granted;

export const requestCameraPermission = async (): Promise<boolean> =>
  (await (await picker()).requestCameraPermissionsAsync()).granted;

async function pick(source: 'library' | 'camera', options: PickOptions): Promise<PickedPicture | null> {
  const { allowsEditing = false, aspect, isFileOnly = false } = options;
  const { launchCameraAsync, launchImageLibraryAsync } = await picker();
  const open = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const { assets } = await open({ mediaTypes: ['images'], base64: !isFileOnly, allowsEditing, ...(aspect && { aspect: [...aspect] }) });
  const picked = assets?.[0];
  if (!picked) return null;
  return { uri: picked.uri, width: picked.width, height: picked.height, base64: picked.base64 ?? '' };
}

/**
 * One picker at a time: iPhones would open a second one, and lose what is chosen in the first. The second of two quick taps
 * gives nothing, and not before the first picker has gone.
 */
async function pickOneAtATime(source: 'library' | 'camera', { isOverSheet, ...options }: PickOptions): Promise<PickedPicture | null> {
  const first = pickerClosed(Date.now());
  if (first) return first.then(() => null);
  const picked = pick(source, options);
  const closed = trackPicker(picked);
  if (isOverSheet) await closed;
  return picked;
}

/** Nothing when the member cancels. */
export const pickFromLibrary = (options: PickOptions = {}) => pickOneAtATime('library', options);
export const takeWithCamera = (options: PickOptions = {}) => pickOneAtATime('camera', options);

async function hasTransparency(uri: string): Promise<boolean> {
  if (/\.jpe?g$/.test(uri)) return false;
  const { Image } = await import('expo-image');
  // A thumbhash says it in the highest bit of its third byte. What can't be examined might be.
  return Image.generateThumbhashAsync(uri).then((hash) => atob(hash).charCodeAt(2) >= 128).catch(() => true);
}

/**
 * Makes a JPEG of the given size, or of the picture's own. A side that is left out follows its proportions; with both given,
 * what doesn't fit is cut off. Android would turn see-through parts black: such a picture stays a PNG there.
 */
export async function resizeToJpeg(uri: string, size: { width?: number | null; height?: number | null }, quality = 0.9): Promise<PickedPicture> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const width = size.width ? Math.round(size.width) : undefined;
  const height = size.height ? Math.round(size.height) : undefined;
  const context = ImageManipulator.manipulate(uri);
  if (width && height) {
    const original = await ImageManipulator.manipulate(uri).renderAsync();
    context.crop(centerCrop(original, { width, height }));
  }
  if (width || height) context.resize({ width, height });
  const rendered = await context.renderAsync();
  const format = isAndroid && (await hasTransparency(uri)) ? SaveFormat.PNG : SaveFormat.JPEG;
  const saved = await rendered.saveAsync({ base64: true, compress: quality, format });
  return { uri: saved.uri, width: saved.width, height: saved.height, base64: saved.base64 ?? '' };
}

/** The size of a file on the device, in bytes. */
export async function getFileSize(uri: string): Promise<number> {
  const { File } = await import('expo-file-system');
  return new File(uri).size ?? 0;
}

/** A name that every file system takes, and that no earlier download has. */
function cacheName(url: string, fileName: string | undefined): string {
  const given = fileName ?? (isDataUrl(url) ? url.slice(-5) : /[^/?#]+(?=[?#]|$)/.exec(url)?.[0]) ?? '';
  const name = given.replace(/[^\w.-]/g, '') || 'velumo';
  return `${Date.now()}-${/\.\w{3,4}$/.test(name) ? name : `${name}.jpg`}`;
}

/**
 * Keeps a picture, from the network or out of a data address, in an album of the phone's gallery. False when the member
 * doesn't allow that.
 */
export async function saveToAlbum(url: string, album: string, fileName?: string): Promise<boolean> {
  const { Album, Asset, requestPermissionsAsync } = await import('expo-media-library');
  // Android lets everybody write; iOS has to be asked for reading, too, or it finds no album.
  const { granted, accessPrivileges } = await requestPermissionsAsync(isAndroid);
  if (!granted) return false;
  const { File, Paths } = await import('expo-file-system');
  const file = new File(Paths.cache, cacheName(url, fileName));
  if (isDataUrl(url)) file.write(stringBase64ToContent(url), { encoding: 'base64' });
  else await File.downloadFileAsync(toHttpsUrl(url), file);
  try {
    // For who has allowed selected photos only, there are no albums: even to look for one fails.
    const hasAlbums = accessPrivileges !== 'limited';
    const known = hasAlbums ? await Album.get(album) : null;
    if (hasAlbums && !known) await Album.create(album, [file.uri]);
    else await Asset.create(file.uri, known ?? undefined);
  } finally {
    file.delete();
  }
  return true;
}
