// Builds the app's JavaScript code for browsers and for phones.
import { readFileSync, readdirSync, renameSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import { cachedBuild } from './buildCache.mjs';
import { node } from './processes.mjs';

export const EXPO = 'node_modules/expo/bin/cli';
export const QUIET = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

export const GALLERY_ENTRY = 'gallery/index.ts';

async function exportApp(options, folder, env = {}) {
  await node([EXPO, 'export', ...options, '--output-dir', folder], {
    env: { ...QUIET, CI: '1', ...env },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}

/**
 * Replaces a `<script src>` element in the HTML page of a build with one that only stores the URL. Otherwise, this script would
 * delay the first screen. It contains the code that several screens share. `app/asyncRequire.js` loads it.
 */
function deferShared(folder) {
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8');
  writeFileSync(page, html.replace(/<script src="([^"]+\/__common-[^"]+)" defer>/, '<script>window.velumoShared="$1"'));
}

/** Builds the app for browsers. With `entry`, builds another program from this file, for example the gallery. */
export function exportWeb(entry) {
  const kind = entry ? dirname(entry).replace(/\W/g, '-') : 'app';
  return cachedBuild(kind, `the browser: ${entry ?? 'the app'}`, entry ? [dirname(entry)] : [], async (folder) => {
    await exportApp(['--platform', 'web'], folder, entry && { VELUMO_ENTRY: entry });
    deferShared(folder);
  });
}

/** Builds the JavaScript code for phones, as `android.js` and `ios.js`. A release contains the same code, but compiled. */
export const exportPhones = () =>
  cachedBuild('phones', 'phones', [], async (folder) => {
    // Without a key for Branch, the link service, the app would ignore all links. The simulated phone accepts any key.
    const env = { EXPO_PUBLIC_BRANCH_KEY: 'key' };
    await exportApp(['--platform', 'android', '--platform', 'ios', '--no-minify', '--no-bytecode'], folder, env);
    for (const os of ['android', 'ios']) {
      const scripts = join(folder, '_expo/static/js', os);
      renameSync(join(scripts, readdirSync(scripts)[0]), join(folder, `${os}.js`));
    }
  });
