import { readFields } from '@/core/util/read';

import { deleteOldCopies } from './cacheFiles';

export interface PickedDocument {
  /** The URI of the file on the device. It is used for uploading the file and for playing it. */
  uri: string;
  name: string;
  size: number;
  mimeType: string;
}

/**
 * Lets the member choose an MP3 file. Resolves with null if the member cancels, or if the picker is already open because of a
 * double tap. Rejects if the file can't be copied.
 */
export async function pickAudioFile(): Promise<PickedDocument | null> {
  const { getDocumentAsync } = await import('expo-document-picker');
  deleteOldCopies();
  const { assets } = await getDocumentAsync({ type: 'audio/mpeg', copyToCacheDirectory: true }).catch((failure: unknown) => {
    if (readFields(failure).code === 'ERR_PICKING_IN_PROGRESS') return { assets: null };
    throw failure;
  });
  const picked = assets?.[0];
  if (!picked) return null;
  return { uri: picked.uri, name: picked.name, size: picked.size ?? 0, mimeType: picked.mimeType ?? 'audio/mpeg' };
}

/** Adds a chosen file to the form data of a request. */
export async function addFile(form: FormData, field: string, { mimeType, name, uri }: PickedDocument): Promise<void> {
  // React Native would send "lagu baru.mp3" as "lagu%20baru.mp3". If the service stores the file under that name, its URL may not
  // work.
  const safeName = name.replace(/[^\w.-]+/g, '_');
  // React Native sends a file by its URI, which the browser's types for `FormData` don't allow.
  form.append(field, { uri, name: safeName, type: mimeType } as unknown as Blob);
}
