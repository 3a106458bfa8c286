import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';

import { createFolder } from './createFolder.mjs';
import { node } from './processes.mjs';

/**
 * Returns the environment variables with which Playwright finds a browser. Call this before building anything, because it
 * throws an error if there is no browser for this system.
 */
export async function browserSettings() {
  if (process.env.CHROMIUM) return {};
  if (`${process.platform} ${process.arch}` !== 'linux x64')
    throw new Error(
      'The browser that comes with the tests needs Linux on x64. Use your own Chrome or Chromium: set the environment variable CHROMIUM to the path of the program.',
    );
  const folder = resolve('node_modules/.cache/chromium');
  if (!existsSync(folder)) {
    await createFolder(folder, async (unfinished) => {
      // The package unpacks its files into the folder for temporary files. It also contains the system libraries that Chromium
      // needs, but unpacks them only on AWS Lambda, which it recognises by `AWS_LAMBDA_JS_RUNTIME`.
      const env = { TMPDIR: unfinished, AWS_LAMBDA_JS_RUNTIME: 'nodejs24.x' };
      await node(['-e', "import('@sparticuz/chromium').then((chromium) => chromium.default.executablePath())"], { env });
      // With the `fonts.conf` of the package, Chromium only looks for fonts in `/tmp/fonts`. So correct this path.
      const fonts = join(unfinished, 'fonts/fonts.conf');
      writeFileSync(fonts, readFileSync(fonts, 'utf8').replace('<dir>/tmp/fonts', '<dir prefix="relative">fonts'));
    });
  }
  return {
    CHROMIUM: join(folder, 'chromium'),
    LD_LIBRARY_PATH: join(folder, 'al2023/lib'),
    FONTCONFIG_PATH: join(folder, 'fonts'),
  };
}
