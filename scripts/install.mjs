import { createHash } from 'node:crypto';
import { existsSync, readFileSync, readdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';

import { run } from './processes.mjs';

/**
 * Installs the packages if the lock file, a patch or npm's list of installed packages has changed since the last time. The
 * lock file isn't enough: if somebody updates a package and then reverts the lock file, the update is still installed.
 */
export async function install() {
  const stamp = 'node_modules/.setup';
  const files = [
    'package-lock.json',
    'node_modules/.package-lock.json',
    ...readdirSync('patches').map((name) => join('patches', name)),
  ];
  const state = () => files.reduce((hash, file) => hash.update(readFileSync(file)), createHash('sha1')).digest('hex');
  const isDone = () => existsSync(stamp) && files.every((file) => existsSync(file)) && readFileSync(stamp, 'utf8') === state();
  if (isDone()) return;
  // Two commands that are started together must not install at the same time.
  const lock = '.installing';
  const isTaken = () => existsSync(lock) && Date.now() - statSync(lock).mtimeMs < 5 * 60_000;
  while (isTaken()) await pause(500);
  if (isDone()) return;
  writeFileSync(lock, String(process.pid));
  try {
    console.log('Installing packages (about a minute) …');
    await run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
    writeFileSync(stamp, state());
  } finally {
    rmSync(lock, { force: true });
  }
}
