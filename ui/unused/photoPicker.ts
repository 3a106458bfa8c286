import { ErrorReporter } from '@/core/platform/errorReporter';
import { getFileSize } from '@/core/platform/photos';
import type { PickOptions } from '@/core/platform/photos';
import { choosePhoto } from '@/ui/widgets/photo/choosePhoto';
import type { PhotoSource, PhotoOptions } from '@/ui/widgets/photo/choosePhoto';

interface PhotoPickResult {
  uri: string;
  /** Without a `data:` prefix. */
  base64: string;
  fileName: string;
  /** In bytes. */
  fileSize: number;
}

type PhotoKey<Prefix extends string> = `${Prefix}${'Uri' | 'b64' | 'Name' | 'Size'}`;

/**
 * Gets the name of one of the photo's values, such as "Uri", and returns a function that sets this value. The `onChange` of
 * `Form` has this type.
 */
type PhotoSetter<Prefix extends string = ''> = (key: PhotoKey<Prefix>) => (value: string | number) => void;

const photoAction =
  (source: PhotoSource) =>
  <Prefix extends string = ''>(
    setter?: PhotoSetter<Prefix>,
    // Added before the name of each value. With "cover", `setter` gets "coverUri" instead of "Uri".
    prefix = '' as Prefix,
    aspect?: PickOptions['aspect'] | null,
    options?: PickOptions | null,
    resize?: PhotoOptions['resize'] | null,
  ) =>
  async (): Promise<PhotoPickResult | undefined> => {
    const frame = aspect ?? options?.aspect;
    const photoOptions = { allowsEditing: Boolean(frame), ...options, aspect: frame, resize: resize ?? undefined };
    const picture = await choosePhoto(source, photoOptions);
    if (!picture) return undefined;
    const { uri, base64 } = picture;
    const fileName = uri.split('/').pop() ?? '';
    setter?.(`${prefix}Uri`)(uri);
    setter?.(`${prefix}b64`)(base64);
    setter?.(`${prefix}Name`)(fileName);
    try {
      const fileSize = await getFileSize(uri);
      setter?.(`${prefix}Size`)(fileSize);
      return { uri, base64, fileName, fileSize };
    } catch (error) {
      ErrorReporter.notify(error);
      return undefined;
    }
  };

/**
 * `selectPhoto` and `takePhoto` return a press handler that lets the member choose or take a photo. The handler passes the
 * photo's values to `setter`. With the prefix "cover", the keys are "coverUri", "coverb64", "coverName" and "coverSize". The
 * handler also resolves with the photo, or with `undefined` if there is no photo or if its file size can't be read.
 */
export const selectPhoto = photoAction('library');
export const takePhoto = photoAction('camera');
