// Starts other programs, one after the other or at the same time, and stops them together with this process.
import { Buffer } from 'node:buffer';
import { spawn } from 'node:child_process';
import { constants, totalmem } from 'node:os';

/** The path of the program that runs TypeScript files. Pass it to `node`, together with the path of the file. */
export const TSX = 'node_modules/tsx/dist/cli.mjs';

const children = new Set();

/** Starts a program without waiting for its end. The variables of `env` are added to the environment. */
export function start(name, parameters, { env = {}, ...options } = {}) {
  const child = spawn(name, parameters, { stdio: 'inherit', env: { ...process.env, ...env }, ...options });
  children.add(child);
  child.on('exit', () => children.delete(child));
  return child;
}

function ended(child) {
  return new Promise((resolve, reject) => {
    child.on('error', reject);
    child.on('close', (code, signal) =>
      code === 0
        ? resolve()
        : reject(new Error(`This command failed (${signal ?? `exit code ${code}`}): ${child.spawnargs.join(' ').slice(0, 120)}`)),
    );
  });
}

/** Runs a program until it ends. Rejects if it fails. */
export const run = (name, parameters, options) => ended(start(name, parameters, options));

export const node = (parameters, options) => run(process.execPath, parameters, options);

/**
 * Runs a Node.js program, and prints its output all at once when it has ended. So the outputs of programs that run at the same
 * time don't mix.
 */
export async function nodeBuffered(title, parameters, env = {}) {
  const began = Date.now();
  const child = start(process.execPath, parameters, {
    env: { ...(process.stdout.isTTY ? { FORCE_COLOR: '1' } : {}), ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  const output = [];
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (part) => output.push(part));
  const failure = await ended(child).then(
    () => undefined,
    (error) => error,
  );
  const seconds = Math.round((Date.now() - began) / 1000);
  console.log(`\n${failure ? '✗' : '✓'} ${title} (${seconds} s)\n${Buffer.concat(output)}`);
  if (failure) throw failure;
}

/** Returns the results of all tasks. If some have failed, throws one error with all their messages. */
function allOf(results) {
  const failed = results.filter(({ status }) => status === 'rejected');
  if (failed.length > 0) throw new Error(failed.map(({ reason }) => reason.message).join('\n'));
  return results.map(({ value }) => value);
}

export const inParallel = async (...tasks) => allOf(await Promise.allSettled(tasks.map((task) => task())));

/** The memory that this process can use. In a container, this may be less than the memory of the machine. */
export const memoryInGb = Math.min(totalmem(), process.constrainedMemory?.() || Infinity) / 2 ** 30;

/** Runs tasks that need several GB of memory each. On a machine with less than 12 GB, they run one after the other. */
export async function inParallelIfMemoryAllows(...tasks) {
  if (memoryInGb >= 12) return inParallel(...tasks);
  const results = [];
  for (const task of tasks) results.push(...(await Promise.allSettled([task()])));
  return allOf(results);
}

export function stopAll() {
  for (const child of children) child.kill('SIGTERM');
}
// If this process is stopped, stop its child processes, too. npm sends these signals only to the shell in which it runs a
// script. So some npm scripts begin with `exec`, which replaces the shell with this process.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
  process.on(signal, () => {
    stopAll();
    process.exit(128 + constants.signals[signal]);
  });
}
