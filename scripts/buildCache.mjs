// Decides whether an earlier build can be used again.
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, readdirSync, rmSync, statSync, utimesSync } from 'node:fs';
import { join } from 'node:path';

import { buildSettings } from './buildSettings.js';
import { createFolder } from './createFolder.mjs';

/** The files and folders that every build depends on. */
const BUILD_INPUTS = [
  'app',
  'core',
  'ui',
  'features',
  'assets',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'patches',
  'scripts/builds.mjs',
];

/** Expo reads settings from these files, unless `EXPO_NO_DOTENV` is set. `run.mjs` sets it for tests. */
const SETTING_FILES = ['.env', '.env.local', '.env.production', '.env.production.local'];

const BUILDS = 'dist-builds';
const MAX_CACHED_BUILDS = 6;

/**
 * Returns a text that changes with the files and settings that a build depends on. `ownFolders` are the folders that only this
 * build contains.
 */
export function fingerprint(ownFolders) {
  const hash = createHash('sha1').update(buildSettings());
  const visit = (path) => {
    if (!existsSync(path)) return;
    if (statSync(path).isDirectory()) {
      for (const name of readdirSync(path).sort()) visit(join(path, name));
    } else if (!/\.test\.tsx?$/.test(path)) {
      hash.update(path).update('\0').update(readFileSync(path));
    }
  };
  const settingFiles = process.env.EXPO_NO_DOTENV === '1' ? [] : SETTING_FILES;
  [...BUILD_INPUTS, ...settingFiles, ...ownFolders].forEach(visit);
  return hash.digest('hex').slice(0, 12);
}

/**
 * Returns the folder with a build of the current files and settings. If this build doesn't exist yet, calls `build` to create
 * it. `build` receives the path of the folder to write to.
 */
export async function cachedBuild(kind, title, ownFolders, build) {
  const name = `${kind}-${fingerprint(ownFolders)}`;
  const folder = join(BUILDS, name);
  if (existsSync(folder)) {
    const now = new Date();
    utimesSync(folder, now, now);
    return folder;
  }
  console.log(`Building for ${title} …`);
  await createFolder(folder, build);
  const builds = readdirSync(BUILDS)
    .map((entry) => ({ entry, at: statSync(join(BUILDS, entry), { throwIfNoEntry: false })?.mtimeMs ?? Infinity }))
    .sort((a, b) => b.at - a.at);
  for (const { entry, at } of builds.slice(MAX_CACHED_BUILDS)) {
    // Keep builds that were used in the last hour, because another command may still be serving them.
    if (Date.now() - at > 3_600_000) rmSync(join(BUILDS, entry), { recursive: true, force: true });
  }
  return folder;
}
