/** Returns the name of a file on the device, which is the last part of its URI. */
export function fileNameOf(uri: string): string {
  const name = uri.split('/').pop() ?? '';
  try {
    return decodeURIComponent(name);
  } catch {
    // Some file pickers don't escape a "%" in the file's name. Such a name can't be decoded, so return it unchanged.
    return name;
  }
}
