export interface PickedDocument {
  /** The file's address on the device: it can be played from there. */
  uri: string;
  name: string;
  size: number;
  mimeType: string;
}

/** Lets the member choose a sound file, "audio/mpeg" for MP3 only; nothing when they cancel. */
export async function pickAudioFile(type = 'audio/*'): Promise<PickedDocument | null> {
  const { getDocumentAsync } = await import('expo-document-picker');
  const { assets } = await getDocumentAsync({ type, copyToCacheDirectory: true });
  const picked = assets?.[0];
  if (!picked) return null;
  return { uri: picked.uri, name: picked.name, size: picked.size ?? 0, mimeType: picked.mimeType ?? 'audio/mpeg' };
}

/** Puts a chosen file into a form that is to be posted. */
export async function addFile(form: FormData, field: string, { mimeType, name, uri }: PickedDocument): Promise<void> {
  // On phones a form carries a file by its address, which the types of the browser's forms don't know.
  form.append(field, { uri, name, type: mimeType } as unknown as Blob);
}
