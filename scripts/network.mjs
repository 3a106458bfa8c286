import { createServer } from 'node:net';
import { networkInterfaces } from 'node:os';
import { setTimeout as pause } from 'node:timers/promises';

/** Waits until the server responds. Resolves with false if this takes longer than `seconds`. */
export async function waitForServer(url, seconds) {
  for (const end = Date.now() + seconds * 1000; Date.now() < end;) {
    try {
      const response = await fetch(url);
      await response.arrayBuffer();
      if (response.ok) return true;
    } catch {
      // The server hasn't started yet.
    }
    await pause(200);
  }
  return false;
}

const isFree = (port) =>
  new Promise((resolve) => {
    const probe = createServer().once('error', () => resolve(false));
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(true)));
  });

export async function freePort(wanted) {
  for (let port = wanted; port < wanted + 50; port += 1) if (await isFree(port)) return port;
  throw new Error(`All ports from ${wanted} to ${wanted + 49} are in use. Stop a program that uses one of them.`);
}

/** Returns the address at which other devices in the network reach this machine. */
export function lanAddress() {
  const network = Object.values(networkInterfaces())
    .flat()
    .find((entry) => entry.family === 'IPv4' && !entry.internal);
  return network?.address ?? '127.0.0.1';
}
