/** The name of a file on the device, as its owner knows it: the last part of its address. */
export function fileNameOf(uri: string): string {
  const name = uri.split('/').pop() ?? '';
  try {
    return decodeURIComponent(name);
  } catch {
    // Some pickers leave a "%" of the name as it is.
    return name;
  }
}
