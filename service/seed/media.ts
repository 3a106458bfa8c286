import { readdirSync } from 'node:fs';
import { join } from 'node:path';

const ROOT = join(__dirname, '..', 'media');

/** Returns the URL of a file in `media/`. */
export const mediaUrl = (path: string): string => `http://velumo.service/media/${path}`;

const folders = new Map<string, string[]>();

function filesOf(folder: string): string[] {
  let files = folders.get(folder);
  if (!files) {
    try {
      files = readdirSync(join(ROOT, folder))
        .filter((file) => /\.(jpe?g|png|webp|mp3|m4a|ogg|wav|mp4)$/i.test(file))
        .sort();
    } catch {
      files = [];
    }
    folders.set(folder, files);
  }
  return files;
}

const slugOf = (name: string): string =>
  name
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

/**
 * Returns the URL of the file whose name matches `name`. If there is no such file, `index` selects one of the folder's files.
 * `index` may be greater than the number of files.
 */
export function mediaFile(folder: string, index: number, name = ''): string {
  const files = filesOf(folder);
  const own = name && files.find((file) => file.replace(/\.\w+$/, '') === slugOf(name));
  if (own) return mediaUrl(`${folder}/${own}`);
  return mediaUrl(`${folder}/${files[index % Math.max(1, files.length)] ?? 'missing.jpg'}`);
}
