import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import type { AddressInfo } from 'node:net';

async function freePort(): Promise<number> {
  const probe = createServer().listen(0, '127.0.0.1');
  await once(probe, 'listening');
  const { port } = probe.address() as AddressInfo;
  probe.close();
  await once(probe, 'close');
  return port;
}

async function waitForService(url: string): Promise<void> {
  for (const end = Date.now() + 30_000; Date.now() < end;) {
    if (
      await fetch(url).then(
        (response) => response.ok,
        () => false,
      )
    )
      return;
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  throw new Error(`The local service didn't start: no response from ${url} within 30 seconds`);
}

/**
 * Starts a new local service that also serves the app's build in the folder `dist`. Calls `use` with the service's URL, and
 * stops the service afterwards.
 */
export async function withService(dist: string | undefined, use: (url: string) => Promise<void>): Promise<void> {
  if (!dist) throw new Error('The build of the app is missing. Use `npm run e2e` or `npm run phones`, which create it.');
  const port = await freePort();
  const child = spawn(process.execPath, ['node_modules/tsx/dist/cli.mjs', 'service/main.ts', '--dist', dist], {
    env: { ...process.env, PORT: String(port) },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  const url = `http://127.0.0.1:${port}`;
  try {
    await waitForService(`${url}/__control/members`);
    await use(url);
  } finally {
    child.kill();
  }
}
