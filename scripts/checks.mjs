import { inParallel, node, nodeBuffered } from './processes.mjs';

const ESLINT = 'node_modules/eslint/bin/eslint.js';
const PRETTIER = 'node_modules/prettier/bin/prettier.cjs';

/** Runs all checks and tests that need no browser. */
export const check = () =>
  inParallel(
    () => nodeBuffered('Types', ['node_modules/typescript/bin/tsc', '--noEmit', '-p', '.']),
    // Don't use ESLint's cache here. A change in one file can cause an error in another file, and the cache would hide this
    // error.
    () => nodeBuffered('Lint', [ESLINT, '--max-warnings', '0', '.']),
    () => nodeBuffered('Format', [PRETTIER, '--check', '--log-level', 'warn', '.']),
    () => nodeBuffered('Unit tests', ['node_modules/jest/bin/jest.js']),
  );

export async function format() {
  await node([ESLINT, '--fix', '.']);
  await node([PRETTIER, '--write', '--log-level', 'warn', '.']);
}
