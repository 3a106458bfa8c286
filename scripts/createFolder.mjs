import { existsSync, mkdirSync, renameSync, rmSync } from 'node:fs';

/**
 * Creates a folder and calls `fill` to write its files. The folder gets its final name only when it is complete. So no other
 * command can use an unfinished folder.
 */
export async function createFolder(folder, fill) {
  const unfinished = `${folder}-unfinished-${process.pid}`;
  mkdirSync(unfinished, { recursive: true });
  await fill(unfinished);
  if (existsSync(folder)) rmSync(unfinished, { recursive: true });
  else renameSync(unfinished, folder);
}
