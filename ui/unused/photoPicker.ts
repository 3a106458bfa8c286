import { ErrorReporter } from '@/core/platform/errorReporter';
import { getFileSize } from '@/core/platform/pictures';
import type { PickOptions } from '@/core/platform/pictures';
import { choosePhoto } from '@/ui/widgets/photo/choosePhoto';
import type { PhotoSource, PhotoOptions } from '@/ui/widgets/photo/choosePhoto';

export interface PhotoPickResult {
  uri: string;
  /** Without a "data:" prefix. */
  base64: string;
  fileName: string;
  /** In bytes. */
  fileSize: number;
}

type PhotoKey<Prefix extends string> = `${Prefix}${'Uri' | 'b64' | 'Name' | 'Size'}`;

/** Gives the function that takes the value of a key; the change handler of `Form` is one. */
export type PhotoSetter<Prefix extends string = ''> = (key: PhotoKey<Prefix>) => (value: string | number) => void;

const photoAction =
  (source: PhotoSource) =>
  <Prefix extends string = ''>(
    setter?: PhotoSetter<Prefix>,
    // Without a setter there are no keys.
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
 * Actions for a menu row or a button. The picture's values go to the setter under the keys "Uri", "b64", "Name" and
 * "Size" behind the prefix; the action gives them too, and nothing when no picture was chosen.
 */
export const selectPhoto = photoAction('library');
export const takePhoto = photoAction('camera');
