import { fetchAsBlob } from '@/core/util/base64';

import { createFileUrl, chooseFile } from './browserFile';
import type { PickedDocument } from './documents';

export type { PickedDocument } from './documents';

/** Lets the member choose a sound file, "audio/mpeg" for MP3 only; nothing when they cancel. */
export async function pickAudioFile(type = 'audio/*'): Promise<PickedDocument | null> {
  const file = await chooseFile(type);
  if (!file) return null;
  return { uri: createFileUrl(file, file.name), name: file.name, size: file.size, mimeType: file.type || 'audio/mpeg' };
}

/** Puts a chosen file into a form that is to be posted. */
export async function addFile(form: FormData, field: string, { mimeType, name, uri }: PickedDocument): Promise<void> {
  form.append(field, new File([await fetchAsBlob(uri)], name, { type: mimeType }));
}
