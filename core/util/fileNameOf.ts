/** Returns the name of a file on the device, which is the last part of its URI. */
export function fileNameOf(uri: string): string {
  const name = uri.split('/').pop() ?? '';
  try {
    return decodeURIComponent(name);
  } catch {
    // Some pickers don't escape a "%" in the name, so the name can't be decoded.
    return name;
  }
}
