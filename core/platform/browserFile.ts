/** Opens the browser's file dialog; nothing when it is cancelled. */
export function chooseFile(accept: string, capture?: 'environment'): Promise<File | null> {
  return new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    if (capture) input.capture = capture;
    input.style.display = 'none';
    const settle = () => {
      input.remove();
      resolve(input.files?.[0] ?? null);
    };
    input.addEventListener('change', settle);
    input.addEventListener('cancel', settle);
    document.body.append(input);
    input.click();
  });
}

/** An address for bytes in memory that ends, like a file's on a phone, in its name. */
export const createFileUrl = (data: Blob, name: string): string =>
  `${URL.createObjectURL(data)}#/${encodeURIComponent(name)}`;
