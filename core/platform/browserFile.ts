/** Opens the browser's file dialog. Resolves with null if the member cancels. */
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

/** Returns a URL for data in memory. It ends with the file's name, like the URI of a file on a phone. */
export const createFileUrl = (data: Blob, name: string): string => `${URL.createObjectURL(data)}#/${encodeURIComponent(name)}`;
