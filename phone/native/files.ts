import { Buffer } from 'node:buffer';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

import { SharedObject } from './expoObjects';

class Entry extends SharedObject {
  constructor(readonly uri: string) {
    super();
  }
  get _path() {
    return fileURLToPath(this.uri);
  }
  get exists() {
    return existsSync(this._path);
  }
  validatePath() {}
  delete() {
    rmSync(this._path, { recursive: true });
  }
}

class FileSystemFile extends Entry {
  create() {
    writeFileSync(this._path, '');
  }
  write(content: string, { encoding }: { encoding?: string } = {}) {
    writeFileSync(this._path, encoding === 'base64' ? Buffer.from(content, 'base64') : content);
  }
  async text() {
    return readFileSync(this._path, 'utf8');
  }
}

class FileSystemDirectory extends Entry {
  create() {
    mkdirSync(this._path, { recursive: true });
  }
  listAsRecords() {
    return readdirSync(this._path).map((name) => ({ isDirectory: false, uri: `${this.uri}/${name}` }));
  }
}

/** Simulates the native side of expo-file-system. `folder` is the URL of the folder for the app's files. */
export const fileModule = (folder: string) => ({
  documentDirectory: folder,
  cacheDirectory: folder,
  bundleDirectory: 'asset:///',
  FileSystemFile,
  FileSystemDirectory,
});
