import { isDataUrl, stringBase64ToContent } from '@/core/util/base64';
import { isAndroid, isIos } from '@/core/util/system';
import { toHttpsUrl } from '@/core/util/toHttpsUrl';

import { deleteOldCopies } from './cacheFiles';
import { centerCrop } from './centerCrop';
import { whenPickerClosed, trackPicker } from './systemPicker';

export interface PickOptions {
  /** True if the member may crop the picture before it's used. */
  allowsEditing?: boolean;
  /** The aspect ratio of the crop area, for example [18, 7]. iOS ignores it, and always crops to a square. */
  aspect?: readonly [number, number];
  /**
   * True if the picker opens over a sheet. The photo is then returned only after the picker has closed, so the caller can
   * remove the sheet at once. On iPhones, a sheet that is removed behind an open picker leaves an invisible window, which
   * receives every touch.
   */
  isOverSheet?: boolean;
  /** True if only the file is needed, for example to resize the picture. `base64` may then be ''. */
  isFileOnly?: boolean;
}

export interface PickedPhoto {
  /** The last part of the URI is the file's name. */
  uri: string;
  width: number;
  height: number;
  /** The content without the prefix "data:…;base64,". */
  base64: string;
}

const picker = () => import('expo-image-picker');

export const requestCameraPermission = async (): Promise<boolean> =>
  (await (await picker()).requestCameraPermissionsAsync()).granted;

async function pick(source: 'library' | 'camera', options: PickOptions): Promise<PickedPhoto | null> {
  const { allowsEditing = false, aspect, isFileOnly = false } = options;
  const { launchCameraAsync, launchImageLibraryAsync, UIImagePickerPreferredAssetRepresentationMode: Mode } = await picker();
  const open = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  deleteOldCopies();
  const { assets } = await open({
    mediaTypes: ['images'],
    base64: !isFileOnly,
    allowsEditing,
    // To return `base64`, iOS saves the photo as a new JPEG. With the default quality, it would be several times as large as the
    // original.
    ...(isIos && !isFileOnly && { quality: 0.8, preferredAssetRepresentationMode: Mode.Compatible }),
    ...(aspect && { aspect: [...aspect] }),
  });
  const picked = assets?.[0];
  if (!picked) return null;
  return { uri: picked.uri, width: picked.width, height: picked.height, base64: picked.base64 ?? '' };
}

/**
 * Opens a picker, but only if no other picker is open. iPhones would open a second one, and lose the picture that is chosen
 * in the first. If the member taps twice, the second call resolves with null as soon as the first picker has closed.
 */
async function pickOneAtATime(
  source: 'library' | 'camera',
  { isOverSheet, ...options }: PickOptions,
): Promise<PickedPhoto | null> {
  const first = whenPickerClosed(Date.now());
  if (first) return first.then(() => null);
  const picked = pick(source, options);
  const closed = trackPicker(picked);
  if (isOverSheet) await closed;
  return picked;
}

/** Resolves with null if the member cancels. */
export const pickFromLibrary = (options: PickOptions = {}) => pickOneAtATime('library', options);
export const takeWithCamera = (options: PickOptions = {}) => pickOneAtATime('camera', options);

async function hasTransparency(uri: string): Promise<boolean> {
  if (/\.jpe?g$/.test(uri)) return false;
  const { Image } = await import('expo-image');
  // In a thumbhash, the highest bit of the third byte is set if the picture has transparency. If the picture can't be read,
  // assume that it has transparency.
  return Image.generateThumbhashAsync(uri)
    .then((hash) => atob(hash).charCodeAt(2) >= 128)
    .catch(() => true);
}

/**
 * Converts a picture to a JPEG of the given size, or of its original size. If one side is missing, the aspect ratio is kept.
 * If both sides are given, the picture is cropped to fit. On Android, a picture with transparency stays a PNG, because its
 * transparent areas would turn black.
 */
export async function resizeToJpeg(uri: string, size: { width?: number | null; height?: number | null }): Promise<PickedPhoto> {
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
  const saved = await rendered.saveAsync({ base64: true, compress: 0.9, format });
  return { uri: saved.uri, width: saved.width, height: saved.height, base64: saved.base64 ?? '' };
}

/** Returns the size of a file on the device, in bytes. */
export async function getFileSize(uri: string): Promise<number> {
  const { File } = await import('expo-file-system');
  return new File(uri).size ?? 0;
}

/** Returns a file name that is valid in every file system and different for each download. */
function cacheName(url: string, fileName: string | undefined): string {
  const given = fileName ?? (isDataUrl(url) ? url.slice(-5) : /[^/?#]+(?=[?#]|$)/.exec(url)?.[0]) ?? '';
  const name = given.replace(/[^\w.-]/g, '') || 'velumo';
  return `${Date.now()}-${/\.\w{3,4}$/.test(name) ? name : `${name}.jpg`}`;
}

/** Characters that a URL must contain only in their escaped form, for example a space as "%20". */
const UNESCAPED = /%(?![\da-f]{2})|[\s"<>\\^`{|}[\]]/gi;

/**
 * Saves a remote picture or a data URL to an album in the phone's gallery. Resolves with false if the member doesn't allow
 * access.
 */
export async function saveToAlbum(url: string, album: string, fileName?: string): Promise<boolean> {
  const { Album, Asset, requestPermissionsAsync } = await import('expo-media-library');
  // On Android, permission to write is enough. iOS also needs permission to read, otherwise the app can't find the album.
  const { granted, accessPrivileges } = await requestPermissionsAsync(isAndroid);
  if (!granted) return false;
  const { File, Paths } = await import('expo-file-system');
  const file = new File(Paths.cache, cacheName(url, fileName));
  if (isDataUrl(url)) file.write(stringBase64ToContent(url), { encoding: 'base64' });
  // Pictures also load from URLs with unescaped characters, but on Android, `downloadFileAsync` rejects these URLs.
  else await File.downloadFileAsync(toHttpsUrl(url.trim()).replace(UNESCAPED, encodeURIComponent), file);
  try {
    // If the member has allowed access to selected photos only, the app can't use albums. Even searching for one fails.
    const hasAlbums = accessPrivileges !== 'limited';
    const known = hasAlbums ? await Album.get(album) : null;
    if (hasAlbums && !known) await Album.create(album, [file.uri]);
    else await Asset.create(file.uri, known ?? undefined);
  } finally {
    file.delete();
  }
  return true;
}
