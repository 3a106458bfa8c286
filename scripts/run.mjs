// The entry point of all commands, for example `npm start`. This file and those that it imports can't import packages, because on
// a new machine none are installed yet.
import { fileURLToPath } from 'node:url';

import { exportWeb, GALLERY_ENTRY } from './builds.mjs';
import { check, format } from './checks.mjs';
import { install } from './install.mjs';
import { stopAll } from './processes.mjs';
import { develop, serve } from './runApp.mjs';
import { e2e, measure, phones, test } from './runTests.mjs';

// All paths in these files are relative to the root folder of the repository.
process.chdir(fileURLToPath(new URL('..', import.meta.url)));

const [command = 'help', ...args] = process.argv.slice(2);
const lan = args.includes('--lan');

const commands = {
  start: () => develop({ lan }),
  kit: () => develop({ lan, kit: true }),
  serve: () => serve({ lan }),
  check,
  format,
  e2e: () => e2e(args),
  export: async () => console.log(await exportWeb(args.includes('--kit') ? GALLERY_ENTRY : undefined)),
  phones: () => phones(args),
  measure: () => measure(args),
  test: () => test(args),
  all: () => test(args, () => phones(args)),
};

// Tests ignore the settings for a real service. Otherwise, they would publish posts and place orders there.
if (['all', 'check', 'e2e', 'measure', 'phones', 'test'].includes(command)) {
  for (const name of Object.keys(process.env)) if (/^(EXPO_PUBLIC|VELUMO)_/.test(name)) delete process.env[name];
  process.env.EXPO_NO_DOTENV = '1';
}

const chosen = commands[command];
if (!chosen) {
  console.log(`Usage: node scripts/run.mjs ${Object.keys(commands).join(' | ')}`);
  process.exit(2);
}
try {
  await install();
  await chosen();
} catch (error) {
  console.error(`\n${error.message}`);
  stopAll();
  process.exit(1);
}
