import { readdirSync } from 'node:fs';
import { join } from 'node:path';

const ROOT = join(__dirname, '..', 'media');

/** The address of a file under `media/`, on the service's own origin. */
export const mediaAddress = (path: string): string => `http://velumo.service/media/${path}`;

const folders = new Map<string, string[]>();

function filesOf(folder: string): string[] {
  let files = folders.get(folder);
  if (!files) {
    try {
      files = readdirSync(join(ROOT, folder)).filter((file) => /\.(jpe?g|png|webp|mp3|m4a|ogg|wav|mp4)$/i.test(file)).sort();
    } catch {
      files = [];
    }
    folders.set(folder, files);
  }
  return files;
}

/** One file of a folder; numbers past its end begin again. */
export function mediaFile(folder: string, index: number): string {
  const files = filesOf(folder);
  return mediaAddress(`${folder}/${files[index % Math.max(1, files.length)] ?? 'missing.jpg'}`);
}
