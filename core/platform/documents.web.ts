import { fetchAsBlob } from '@/core/util/base64';

import { createFileUrl, chooseFile } from './browserFile';
import type { PickedDocument } from './documents';

export type { PickedDocument } from './documents';

/** Lets the member choose an MP3 file. Resolves with null if the member cancels. */
export async function pickAudioFile(): Promise<PickedDocument | null> {
  const file = await chooseFile('audio/mpeg');
  if (!file) return null;
  return { uri: createFileUrl(file, file.name), name: file.name, size: file.size, mimeType: file.type || 'audio/mpeg' };
}

/** Adds a chosen file to the form data of a request. */
export async function addFile(form: FormData, field: string, { mimeType, name, uri }: PickedDocument): Promise<void> {
  form.append(field, new File([await fetchAsBlob(uri)], name, { type: mimeType }));
}
